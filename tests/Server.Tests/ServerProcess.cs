using System.Collections.Concurrent;
using System.Diagnostics;
using System.Net;
using Brinewake.Server.Cluster;
using Brinewake.Server.Trials;

namespace Brinewake.Server.Tests;

/// <summary>A server in a process of its own, which a trial may kill.</summary>
public sealed class ServerProcess : IAsyncDisposable
{
    static readonly ConcurrentDictionary<int, Process> running = new();
    readonly Process process;
    readonly ConcurrentQueue<string> log;

    ServerProcess(Process process, string address, ConcurrentQueue<string> log) => (this.process, Address, this.log) = (process, address, log);

    /// <summary>A trial that fails leaves no server behind.</summary>
    static ServerProcess() => AppDomain.CurrentDomain.ProcessExit += static (_, _) =>
    {
        foreach (var process in running.Values)
            process.Kill();
    };

    public string Address { get; }
    public string[] Log => [.. log];

    public async Task<ServerWork> Measure()
    {
        using var http = new HttpClient();
        return Forms.Read<ServerWork>(await http.GetStringAsync(new Uri(Address + "/trial/work")));
    }

    /// <summary>Ends when the server listens, at any free port if no address is given.</summary>
    public static async Task<ServerProcess> Start(string dataFolder, string? address = null, params string[] arguments)
    {
        // It must still be free when the trial starts the server there again, so no other server looks for ports among these.
        address ??= $"http://127.0.0.1:{FreePort.Find(IPAddress.Loopback, 10_000, 20_000)}";
        var program = Path.Combine(AppContext.BaseDirectory, "Brinewake.Server.dll");
        var process = Process.Start(new ProcessStartInfo("dotnet",
            [program, "--Trials", "true", "--Data", dataFolder, "--urls", address, .. arguments])
        { RedirectStandardOutput = true, RedirectStandardError = true })!;
        var log = new ConcurrentQueue<string>();
        var complaints = Listen(process.StandardError, log);
        running[process.Id] = process;
        var listensAt = await process.StandardOutput.ReadLineAsync();
        if (listensAt is not null)
            return new ServerProcess(process, listensAt, log);
        await complaints;
        throw new InvalidOperationException($"The server ended before it began. {string.Join('\n', log)}");
    }

    /// <summary>Passes on what it says there, and keeps the beginning.</summary>
    static async Task Listen(StreamReader reader, ConcurrentQueue<string> log)
    {
        const int most = 1000;
        while (await reader.ReadLineAsync() is { } line)
        {
            await Console.Error.WriteLineAsync(line);
            if (log.Count < most)
                log.Enqueue(line);
        }
    }

    /// <summary>Its machine stands still: connections stay open, and nobody answers there.</summary>
    public async Task Freeze()
    {
        using var stopping = Process.Start("kill", ["-STOP", $"{process.Id}"]);
        await stopping.WaitForExitAsync();
    }

    /// <summary>Kills it without a farewell, as every trial wants it.</summary>
    public async ValueTask DisposeAsync()
    {
        running.TryRemove(process.Id, out _);
        process.Kill();
        await process.WaitForExitAsync();
        process.Dispose();
    }
}
