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

    ServerProcess(Process process, string address) => (this.process, Address) = (process, address);

    /// <summary>A trial that fails leaves no server behind.</summary>
    static ServerProcess() => AppDomain.CurrentDomain.ProcessExit += static (_, _) =>
    {
        foreach (var process in running.Values)
            process.Kill();
    };

    public string Address { get; }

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
        var complaints = Listen(process.StandardError);
        running[process.Id] = process;
        var listensAt = await process.StandardOutput.ReadLineAsync();
        return new ServerProcess(process, listensAt ?? throw new InvalidOperationException($"The server ended before it began. {await complaints}"));
    }

    /// <summary>Passes on what it says there, and keeps the beginning.</summary>
    static async Task<string> Listen(StreamReader reader)
    {
        const int most = 4000;
        var said = new System.Text.StringBuilder();
        while (await reader.ReadLineAsync() is { } line)
        {
            await Console.Error.WriteLineAsync(line);
            if (said.Length < most)
                said.AppendLine(line);
        }
        return said.ToString();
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
