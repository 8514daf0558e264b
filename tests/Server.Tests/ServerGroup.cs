namespace Brinewake.Server.Tests;

/// <summary>The processes of one server on one database. A trial kills them in turn.</summary>
sealed class ServerGroup : IAsyncDisposable
{
    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("brinewake");
    readonly Queue<ServerProcess> running = new();
    readonly string[] arguments;

    ServerGroup(string[] arguments) => this.arguments = arguments;

    /// <summary>Where each process listens, the oldest first.</summary>
    public string[] Addresses => [.. running.Select(static process => process.Address)];

    /// <summary>What the oldest one has written into its log.</summary>
    public string[] Log => running.Peek().Log;

    /// <summary>Where they keep what lasts.</summary>
    public string Folder => folder.FullName;

    public static async Task<ServerGroup> Start(int processes, params string[] arguments)
    {
        var group = new ServerGroup(arguments);
        foreach (var process in await Task.WhenAll(Enumerable.Range(0, processes).Select(_ => group.Begin(null))))
            group.running.Enqueue(process);
        return group;
    }

    /// <param name="more">What only this one is told.</param>
    public async Task Add(string address, params string[] more) => running.Enqueue(await Begin(address, more));

    /// <summary>Kills all at once, and starts as many at the same addresses, one after the other: who joins asks all that are there.</summary>
    public async Task BeginAgain(params string[] more)
    {
        var addresses = Addresses;
        while (running.Count > 0)
            await KillOldest();
        foreach (var address in addresses)
            await Add(address, more);
    }

    Task<ServerProcess> Begin(string? address, params string[] more) => ServerProcess.Start(folder.FullName, address, [.. arguments, .. more]);

    public Task Freeze(Uri address) => running.Single(process => new Uri(process.Address) == address).Freeze();

    /// <summary>Tells where the process has listened, for one that takes its place.</summary>
    public async Task<string> KillOldest()
    {
        var dying = running.Dequeue();
        await dying.DisposeAsync();
        return dying.Address;
    }

    public async ValueTask DisposeAsync()
    {
        while (running.Count > 0)
            await KillOldest();
        folder.Delete(recursive: true);
    }
}
