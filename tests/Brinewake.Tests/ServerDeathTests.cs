using System.Diagnostics;
using Brinewake.Rival;
using Brinewake.Server.Tests;
using Quarvel.Corvane;
using Quarvel.Corvane.Interface;

namespace Brinewake.Tests;

/// <summary>A server in a process of its own, which dies while a game signs in.</summary>
public sealed class ServerDeathTests : RoadTest
{
    readonly DirectoryInfo serverFolder = Directory.CreateTempSubdirectory("brinewake-server-");
    ServerProcess server;
    PacedLine? paced;

    public ServerDeathTests() => server = Wait(ServerProcess.Start(serverFolder.FullName));

    /// <summary>Each kill comes later than the last, from before the first call on.</summary>
    [Fact]
    public void Killed_in_the_middle_of_a_login_it_knows_the_player_when_it_is_back()
    {
        string? account = null;
        foreach (var milliseconds in new[] { 10, 60, 150 })
        {
            StartGame(milliseconds);
            Wait(server.DisposeAsync().AsTask());
            WaitFor<MainNavigationSnapPanel>(10);
            server = Wait(ServerProcess.Start(serverFolder.FullName, server.Address));
            account ??= BAASManager.RegisteredBAASId;
            var isBack = false;
            BAASManager.Instance.Reconnect(() => isBack = true, static error => Assert.Fail(ErrorWindow.GetRawErrorMessage(error)));
            StepUntil(() => isBack, 40, "the player is signed in again");
            Assert.Equal(account ??= BAASManager.RegisteredBAASId, BAASManager.Instance.Account.BaasId);
            RestartProcess();
        }
    }

    public override void Dispose()
    {
        GC.SuppressFinalize(this);
        HangUp();
        Wait(server.DisposeAsync().AsTask());
        serverFolder.Delete(recursive: true);
        base.Dispose();
    }

    void StartGame(int milliseconds)
    {
        HangUp();
        paced = new PacedLine(Host, server.Address, TimeProvider.System);
        GameScenes.Connect(paced.Line);
        GameScenes.Start();
        var watch = Stopwatch.StartNew();
        StepUntil(() => watch.ElapsedMilliseconds > milliseconds, 5, "the login is under way");
    }

    void HangUp()
    {
        if (paced is not null)
            Wait(paced.DisposeAsync().AsTask());
    }

    static void Wait(Task task) => task.GetAwaiter().GetResult();
    static T Wait<T>(Task<T> task) => task.GetAwaiter().GetResult();
}
