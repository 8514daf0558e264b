using System.Diagnostics;
using Brinewake.Rival;
using Brinewake.Server.Tests;
using Quarvel.Corvane;
using Quarvel.Corvane.Customization;
using Quarvel.Corvane.Interface;
using Quarvel.Corvane.UserEvents;

namespace Brinewake.Tests;

/// <summary>A server in a process of its own, which dies while a game signs in.</summary>
public sealed class ServerDeathTests : RoadTest
{
    /// <summary>A game for which no answer is due lives through minutes while a few real milliseconds pass.</summary>
    const double LongInTheGame = 3600;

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

    /// <summary>Each kill comes later than the last, from before the beginning is counted to after the end.</summary>
    [Fact]
    public void Killed_while_it_counts_matches_it_counts_each_once()
    {
        StartGame(0);
        WaitFor<MainNavigationSnapPanel>();
        StepUntil(static () => BAASManager.IsAvailable, 10, "the player is signed in");
        int[] kills = [0, 4, 8, 15, 30, 60];
        foreach (var milliseconds in kills)
        {
            MadeUpMatch.Prepare(GameType.MultiPlayerQuickmatch, new HumanPlayerData { Id = "x" });
            FoundBlueprints.Add(3);
            BAASManager.OnGameStarted(GameSetup.Instance);
            MadeUpMatch.Book(GameOverResult.Win);
            var watch = Stopwatch.StartNew();
            StepUntil(() => watch.ElapsedMilliseconds >= milliseconds, LongInTheGame, "the match is on its way");
            Wait(server.DisposeAsync().AsTask());
            server = Wait(ServerProcess.Start(serverFolder.FullName, server.Address));
            StepUntil(static () => MatchCalls.FindNext(KeptData.Owner) is null, 60, "the match has arrived");
        }
        Assert.Equal((kills.Length, 0), (Honor.FinishedGames, Honor.UnfinishedGames));
        Assert.Equal(3 * kills.Length, FreeBlueprintCurrency.Amount);
    }

    /// <summary>Each kill comes later than the last, from before the server has paid to after its answer.</summary>
    [Fact]
    public void Killed_while_it_pays_for_milestones_it_has_the_player_told_of_all_that_he_gets()
    {
        StartGame(0);
        WaitFor<MainNavigationSnapPanel>();
        StepUntil(static () => BAASManager.IsAvailable, 10, "the player is signed in");
        var rewards = ExperienceMilestones.Milestones.OfType<RewardExperienceMilestoneData>();
        var gold = rewards.Where(static reward => reward.RewardType == RewardType.Gold);
        var due = 0;
        foreach (var (milliseconds, reward) in new[] { 0, 5, 12, 30, 200 }.Zip(gold))
        {
            due += reward.Amount;
            FoundBlueprints.AddExperience((int)(reward.Experience - Profile.Instance.ExperiencePoints));
            Profile.Data.ExperiencePoints = reward.Experience;
            Profile.Instance.Init();
            MatchCalls.Add(WrittenCall.Of(new ReportFinds()));
            BAASManager.Instance.ReportMatches();
            StepUntil(static () => MatchCalls.FindNext(KeptData.Owner) is null, 60, "the server knows of his experience");
            ExperienceMilestones.HandleMilestoneAutoRewardClaiming();
            var watch = Stopwatch.StartNew();
            StepUntil(() => watch.ElapsedMilliseconds >= milliseconds, LongInTheGame, "the question is on its way");
            Wait(server.DisposeAsync().AsTask());
            server = Wait(ServerProcess.Start(serverFolder.FullName, server.Address));
            Assert.True(
                Host.StepUntil(() => CountTold() == due && GoldCurrency.Amount == due, 60),
                $"After a kill at {milliseconds} ms, {due} gold is due; he has been told of {CountTold()} and sees {GoldCurrency.Amount}.");
        }

        static int CountTold() => Presents.Waiting.Where(static present => present.Kind == PresentKind.Milestone)
            .Select(static present => RewardExperienceMilestoneData.From(present.Read))
            .Where(static reward => reward.RewardType == RewardType.Gold).Sum(static reward => reward.Amount);
    }

    /// <summary>Each kill comes later than the last, from before the purchase is counted to after its answer.</summary>
    [Fact]
    public void Killed_while_it_sells_paint_it_keeps_the_player_waiting_for_seconds_only_and_sells_it_once()
    {
        const int money = 1000;
        const int price = 100;
        StartGame(0);
        WaitFor<MainNavigationSnapPanel>();
        StepUntil(static () => BAASManager.IsAvailable, 10, "the player is signed in");
        FoundBlueprints.Add(money);
        var ship = Profile.GetBlueprint(UnitType.PatrolBoat, FleetType.Neutral, 0)!;
        int[] kills = [0, 12, 200];
        foreach (var (variant, milliseconds) in kills.Index())
        {
            var paint = new PaintJobCode(PaintJobType.Plastic, variant);
            var hasHeard = Buy();
            var watch = Stopwatch.StartNew();
            StepUntil(() => watch.ElapsedMilliseconds >= milliseconds, LongInTheGame, "the purchase is on its way");
            Wait(server.DisposeAsync().AsTask());
            StepUntil(hasHeard, 10, "the player hears of it");
            Assert.InRange(watch.Elapsed.TotalSeconds, 0, 10);
            server = Wait(ServerProcess.Start(serverFolder.FullName, server.Address));
            StepUntil(static () => BAASManager.IsAvailable, 60, "the server lets him in again");
            Step(1.0);
            if (!IsOwned())
                StepUntil(Buy(), 20, "he has bought it");
            Assert.True(IsOwned());
            Assert.Equal(money - ((variant + 1) * price), FreeBlueprintCurrency.Amount);

            bool IsOwned() => PaintJobManager.HasPaintJobUnlocked(ship.UnitType, ship.FleetType, 0, paint.ToString());

            Func<bool> Buy()
            {
                var isOver = false;
                PaintJobPurchase.Buy(ship, paint, _ => isOver = true, _ => isOver = true);
                return () => isOver;
            }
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
        StepUntil(() => watch.ElapsedMilliseconds > milliseconds, LongInTheGame, "the login is under way");
    }

    void HangUp()
    {
        if (paced is not null)
            Wait(paced.DisposeAsync().AsTask());
    }

    static void Wait(Task task) => task.GetAwaiter().GetResult();
    static T Wait<T>(Task<T> task) => task.GetAwaiter().GetResult();
}
