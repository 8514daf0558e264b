using System.Diagnostics;
using Brinewake.Server.Cluster;
using Brinewake.Server.Scripts;
using Brinewake.Server.Trials;
using Microsoft.AspNetCore.Builder;
using Microsoft.Extensions.DependencyInjection;

namespace Brinewake.Server.Tests;

/// <summary>A test with a server of its own in this process, on an empty database and a clock that it can move.</summary>
public abstract class ServerTest : IAsyncLifetime
{
    static readonly TimeSpan longestWork = TimeSpan.FromSeconds(30);
    readonly List<TestLine> lines = [];
    DirectoryInfo? folder;

    /// <summary>False for a server like that of real players.</summary>
    protected virtual bool IsForTrials => true;

    /// <summary>True for a test that must hold on the other database, too. Without one it is skipped.</summary>
    protected virtual bool IsOnPostgreSql => false;

    /// <summary>What a test sets besides; called before the server starts.</summary>
    protected virtual string[] MakeSettings(DirectoryInfo folder) => [];
    protected PostgreSql? PostgreSql { get; private set; }
    protected MovableClock Clock { get; } = new();
    protected WebApplication Server { get; private set; } = null!;
    protected string Address => Get<ServerAddresses>().Own;

    public async ValueTask InitializeAsync()
    {
        string[] database = IsOnPostgreSql ? ["--Database", (PostgreSql = await Tests.PostgreSql.Create()).ConnectionString] : [];
        folder = Directory.CreateTempSubdirectory("brinewake");
        Server = await ServerProgram.Start(
            ["--Trials", $"{IsForTrials}", "--urls", "http://127.0.0.1:0", "--Data", folder.FullName, .. database, .. MakeSettings(folder)], Clock);
    }

    /// <summary>A part of the running server.</summary>
    protected T Get<T>() where T : notnull => Server.Services.GetRequiredService<T>();

    /// <summary>A game's line that has signed in as somebody new.</summary>
    protected async Task<TestLine> SignIn()
    {
        var line = NewLine();
        Assert.True((await line.SignIn(AnonymousId.New())).IsGood);
        return line;
    }

    protected TestLine NewLine()
    {
        var line = new TestLine(Address);
        lines.Add(line);
        return line;
    }

    /// <summary>
    /// Gives the server a moment for what is due by its clock, and for what its games have said as long as it needs: on a busy machine their
    /// signs would come too late for a clock that goes faster than real time.
    /// </summary>
    protected async Task Rest(int milliseconds)
    {
        await Task.Delay(milliseconds, TestContext.Current.CancellationToken);
        var (trials, work, watch) = (Get<TrialSwitch>(), Get<GrainWork>(), Stopwatch.StartNew());
        while (!work.IsDone || lines.Sum(static line => line.LeftToServer) > trials.Held)
        {
            Assert.True(watch.Elapsed < longestWork, "The server does not come to an end.");
            await Task.Delay(1, TestContext.Current.CancellationToken);
        }
    }

    public async ValueTask DisposeAsync()
    {
        GC.SuppressFinalize(this);
        foreach (var line in lines)
            await line.DisposeAsync();
        await Server.StopAsync(TestContext.Current.CancellationToken);
        await Server.DisposeAsync();
        if (PostgreSql is not null)
            await PostgreSql.DisposeAsync();
        folder?.Delete(recursive: true);
    }
}
