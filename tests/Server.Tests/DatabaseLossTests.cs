using System.Net;
using System.Net.Http.Headers;

namespace Brinewake.Server.Tests;

public sealed class DatabaseLossTests : ServerTest
{
    protected override bool IsOnPostgreSql => true;

    [Fact]
    public async Task While_the_database_is_away_the_server_is_busy()
    {
        var session = (await NewLine().SignIn(AnonymousId.New())).Read<Session>().SessionToken;
        Assert.Equal((HttpStatusCode.OK, Reason.None), await Call());
        await PostgreSql!.Open(false);
        Assert.Equal((HttpStatusCode.ServiceUnavailable, Reason.Failed), await Call());
        await PostgreSql.Open(true);
        Assert.Equal((HttpStatusCode.OK, Reason.None), await Call());

        async Task<(HttpStatusCode, int)> Call()
        {
            using var http = new HttpClient();
            using var message = new HttpRequestMessage(HttpMethod.Post, Address + Protocol.CallPath + ReadEntity.Name);
            message.Content = new StringContent(Forms.Write(new ReadEntity("PaintJobData")));
            message.Headers.Authorization = new AuthenticationHeaderValue("Bearer", session);
            message.Headers.Add(Protocol.IdHeader, $"{Guid.NewGuid()}");
            using var response = await http.SendAsync(message, TestContext.Current.CancellationToken);
            var reason = response.Headers.TryGetValues(Protocol.ReasonHeader, out var reasons) ? int.Parse(reasons.Single(), null) : -1;
            return (response.StatusCode, reason);
        }
    }
}
