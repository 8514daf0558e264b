using System.Net;
using System.Net.Http.Headers;
using Brinewake.Server.Storage;

namespace Brinewake.Server.Tests;

public sealed class DatabaseLossTests : ServerTest
{
    protected override bool IsOnPostgreSql => true;

    [Fact]
    public async Task While_the_database_is_away_the_server_is_busy()
    {
        var session = (await NewLine().SignIn(AnonymousId.New())).Read<Session>().SessionToken;
        Assert.Equal((HttpStatusCode.OK, Reason.None), await Call(Address, session));
        await PostgreSql!.Open(false);
        Assert.Equal((HttpStatusCode.ServiceUnavailable, Reason.Failed), await Call(Address, session));
        await PostgreSql.Open(true);
        Assert.Equal((HttpStatusCode.OK, Reason.None), await Call(Address, session));
    }

    [Fact]
    public async Task So_is_each_of_several_processes_wherever_a_player_lives()
    {
        await using var database = await Tests.PostgreSql.Create();
        await using var servers = await ServerGroup.Start(2, "--Database", database.ConnectionString);
        await using var line = new TestLine(servers.Addresses[0]);
        var session = (await line.SignIn(AnonymousId.New())).Read<Session>().SessionToken;
        await database.Open(false);
        foreach (var address in servers.Addresses)
            Assert.Equal((HttpStatusCode.ServiceUnavailable, Reason.Failed), await Call(address, session));
    }

    [Fact]
    public async Task One_change_finds_out_for_all_that_it_is_away()
    {
        const int changes = 100;
        await PostgreSql!.Open(false);
        var tries = 0;
        var stored = Enumerable.Range(0, changes).Select(number => Get<Commits>().Store(database =>
        {
            tries++;
            database.Documents.Add(new StoredDocument { Player = $"{number}", Type = "x", Text = "{}" });
        })).ToList();
        foreach (var change in stored)
            await Assert.ThrowsAnyAsync<Exception>(() => change);
        Assert.InRange(tries, changes, changes + 10);
    }

    static async Task<(HttpStatusCode, int)> Call(string address, string session)
    {
        using var http = new HttpClient();
        using var message = new HttpRequestMessage(HttpMethod.Post, address + Protocol.CallPath + ReadEntity.Name);
        message.Content = new StringContent(Forms.Write(new ReadEntity("PaintJobData")));
        message.Headers.Authorization = new AuthenticationHeaderValue("Bearer", session);
        message.Headers.Add(Protocol.IdHeader, $"{Guid.NewGuid()}");
        using var response = await http.SendAsync(message, TestContext.Current.CancellationToken);
        var reason = response.Headers.TryGetValues(Protocol.ReasonHeader, out var reasons) ? int.Parse(reasons.Single(), null) : -1;
        return (response.StatusCode, reason);
    }
}
