namespace Brinewake.Server.Tests;

public sealed class PresenceTestsOnPostgreSql : PresenceTests
{
    protected override bool IsOnPostgreSql => true;

    [Fact]
    public async Task Nobody_seems_to_go_when_his_server_dies()
    {
        await using var database = await PostgreSql.Create();
        string[] arguments = ["--Database", database.ConnectionString];
        var folder = Directory.CreateTempSubdirectory("brinewake");
        var dying = await ServerProcess.Start(folder.FullName, arguments: arguments);
        await using var staying = await ServerProcess.Start(folder.FullName, arguments: arguments);
        await using var ida = await Listener.Open(new TestLine(dying.Address));
        await using var bo = await Listener.Open(new TestLine(staying.Address));
        await ida.Call(new UpdateActivity(new Document("""{"onlineStatus":6}""")));
        await bo.Call(new ListenToPresence(false, [ida.Id]));
        await dying.DisposeAsync();
        await ida.Call(new UpdateActivity(new Document("""{"onlineStatus":2}""")));
        var seen = await bo.Until(Read, static seen => seen.LastOrDefault() == (true, 2));
        Assert.All(seen, static state => Assert.True(state.Item1));
        folder.Delete(recursive: true);
    }
}
