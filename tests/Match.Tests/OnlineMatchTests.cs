using Brinewake.Line;
using Brinewake.Server;
using Brinewake.Server.Scripts;
using Quarvel.Corvane;
using Quarvel.Corvane.Interface;

namespace Brinewake.Tests;

/// <summary>What two players' matches against each other leave behind at the server, before they can be played.</summary>
public sealed class OnlineMatchTests : TwoPlayerTest
{
    readonly Dictionary<SeparateRun, RoomSeat> seats = [];

    /// <summary>A folder of constants without days for rated matches.</summary>
    string OpenEachDay()
    {
        var folder = Directory.CreateDirectory(Path.Combine(Get<ServerSettings>().Folder, "Content")).FullName;
        File.WriteAllText(Path.Combine(folder, "constants.json"), """{"BattleRatedGameSettings":null}""");
        return folder;
    }

    [Fact]
    public void Honor_and_ranked_games_follow_the_quick_matches()
    {
        for (var match = 1; match <= 6; match++)
        {
            foreach (var game in (SeparateRun[])[Ida, Bo])
                In(game, () => Start(GameType.MultiPlayerQuickmatch));
            In(Ida, () => Finish(GameOverResult.Win));
            In(Bo, () => Finish(GameOverResult.Loss));
        }
        // Five for qualification, then the first one of the week.
        Assert.Equal(
            (6, 5, 1), Of(
                Ida, static () => (Honor.FinishedGames, QuickMatchSettings.CurrentQualificationQMGames, QuickMatchSettings.CurrentRankedQMGames)));

        In(Ida, () =>
        {
            Start(GameType.MultiPlayerQuickmatch);
            var isGone = false;
            Honor.OnGameAborted(() => isGone = true);
            StepUntil(() => isGone, 10, "Ida has surrendered");
            Assert.Equal((6, 1, 0), (Honor.FinishedGames, Honor.SurrenderedGames, Honor.UnfinishedGames));
        });
        In(Bo, () =>
        {
            Start(GameType.MultiPlayerQuickmatch);
            GameSetup.Kill();
            Start(GameType.MultiPlayerQuickmatch);
            Assert.Equal((6, 0, 1), (Honor.FinishedGames, Honor.SurrenderedGames, Honor.UnfinishedGames));
        });
    }

    [Fact]
    public void Ratings_and_tickets_follow_the_rated_matches()
    {
        Get<ServerSettings>().Content = OpenEachDay();
        Meet();
        foreach (var game in (SeparateRun[])[Ida, Bo])
        {
            LineOf(game).Call("trial/Give", "{\"currencies\":{\"BRGameTicket\":3}}", static _ => { });
            In(game, () => Start(GameType.MultiPlayerBattleRatingMatch));
        }
        In(Bo, () => Assert.Empty(ReadHistory()));
        Shoot();
        In(Bo, seats[Bo].Leave);
        In(Ida, () =>
        {
            StepUntil(() => seats[Ida].View!.Other is null, 10, "Bo has gone");
            Finish(GameOverResult.Win);
            Assert.Equal((400, 416), (GameSetup.Instance.ResultData!.PreviousBattleRating, BattleRatingMatchSettings.BattleRating));
        });
        In(Bo, () =>
        {
            var isGone = false;
            BattleRatingMatchSettings.OnGameSurrendered(() => isGone = true);
            StepUntil(() => isGone, 10, "Bo has surrendered");
            Assert.Equal((384, 2), (BattleRatingMatchSettings.BattleRating, BattleRatedGameTicketCurrency.Amount));
        });

        // He leaves the next one, which he is told when he comes back.
        Meet();
        foreach (var game in (SeparateRun[])[Ida, Bo])
            In(game, () => Start(GameType.MultiPlayerBattleRatingMatch));
        Shoot();
        In(Bo, () =>
        {
            RestartProcess();
            StartProgram();
        });
        In(Ida, () => StepUntil(() => seats[Ida].View!.Other is null, 20, "the room misses Bo"));
        Meet();
        In(Bo, () =>
        {
            Start(GameType.MultiPlayerBattleRatingMatch);
            Assert.True(BattleRatingMatchSettings.ShowSanctionedWindowAtOpponentsPresentationPanel);
            Assert.Equal((369, 0), (BattleRatingMatchSettings.BattleRating, BattleRatedGameTicketCurrency.Amount));
            Assert.Equal(["surrendered", "disconnected"], ReadHistory().Select(static match => match["info"]));
        });

        List<Record> ReadHistory()
        {
            List<Record>? history = null;
            BAASManager.Instance.GetBattleRatedMatchHistory(told => history = told, static error => Assert.Fail(Json.Write(error)));
            StepUntil(() => history is not null, 10, "the history has come");
            return history!;
        }
    }

    [Fact]
    public void What_was_found_against_the_computer_arrives_with_the_match()
    {
        In(Ida, () =>
        {
            StartMatch(RuleType.Streak);
            Player.MyPlayer!.ListLoot.Add(new Loot(default, 5, UnitType.Carrier, FleetType.US, LootType.Grid) { IsUniversalBlueprint = true });
            SinkFleetOf(Enemy);
            WaitFor<GameResultsPanel>();
            LetReportsArrive();
            Assert.False(OfflineLeaderboardHandler.HasOfflineScores);
            Assert.Equal(0, FoundBlueprints.Count);
            Assert.InRange(FreeBlueprintCurrency.Amount, 5, 500);
        });
    }

    /// <summary>Each kill falls one frame later than the last, and each second answer gets lost.</summary>
    [Fact]
    public void Killed_at_any_moment_each_match_and_each_find_counts_once()
    {
        const int Matches = 16;
        In(Ida, () =>
        {
            for (var match = 0; match < Matches; match++)
            {
                if (match % 2 == 0)
                    Get<TrialSwitch>().Add(new TrialRule("ChampionshipFinishQuickmatch") { IsLost = true });
                Prepare(GameType.MultiPlayerQuickmatch);
                BAASManager.OnGameStarted(GameSetup.Instance);
                Step(match % 4);
                FoundBlueprints.Add(3);
                var results = MadeUpMatch.Book(GameOverResult.Win);
                BAASManager.OnGameFinished(results, static _ => { });
                Step(match);
                RestartProcess();
                SocialManager.Instance.Init(static () => { });
                StepUntil(static () => BAASManager.IsAvailable, 10, "the game is signed in");
            }
            StepUntil(static () => Honor.TotalGames >= Matches, 60, "all matches have arrived");
            Assert.Equal((Matches, 0), (Honor.FinishedGames, Honor.UnfinishedGames));
            Start(GameType.MultiPlayerQuickmatch); // with which the last finds arrive
            Assert.Equal((0, 3 * Matches), (FoundBlueprints.Count, FreeBlueprintCurrency.Amount));
        });
    }

    /// <summary>Both leave their room and find each other in a new one.</summary>
    void Meet()
    {
        foreach (var game in (SeparateRun[])[Ida, Bo])
        {
            In(game, () =>
            {
                seats.GetValueOrDefault(game)?.Dispose();
                seats[game] = new RoomSeat(LineOf(game));
                seats[game].Enter(new SeekRoom("CorvaneWeekendMatch", "V 3.1", "") { OrCreate = new RoomOptions() }, static _ => { });
                StepUntil(() => seats[game].View is not null, 10, "the player sits in a room");
            });
        }
        In(Ida, () => StepUntil(() => seats[Ida].View!.Other is not null, 10, "the two have met"));
    }

    /// <summary>Both have placed their fleets, and have hidden nothing.</summary>
    void Shoot()
    {
        var (isReady, isHit) = (false, false);
        seats[Ida].EventReceived += (_, _) => isReady = true;
        seats[Bo].EventReceived += (code, _) => isHit |= code == (int)RoomServiceEvent.SendShots;
        foreach (var game in (SeparateRun[])[Bo, Ida])
        {
            In(game, () =>
            {
                seats[game].Send((int)RoomServiceEvent.SendFleetSetup, FleetSetup.StandardDefault().JsonData.GetEncrypted());
                seats[game].Send((int)RoomServiceEvent.SendLoot, "[]");
            });
        }
        In(Ida, () =>
        {
            StepUntil(() => isReady, 10, "Bo has placed his fleet");
            seats[Ida].Send((int)RoomServiceEvent.SendShots, "[]");
        });
        In(Bo, () => StepUntil(() => isHit, 10, "Bo is under fire"));
    }

    /// <summary>The match begins, and the server has heard of it.</summary>
    void Start(GameType type)
    {
        Prepare(type);
        BAASManager.OnGameStarted(GameSetup.Instance);
        LetReportsArrive();
        QuickMatchSettings.OnQuickMatchFirstTurn();
    }

    void Prepare(GameType type) => MadeUpMatch.Prepare(type, new HumanPlayerData
    {
        Id = LineOf(Host == Ida.Host ? Bo : Ida).ProfileId, Name = "The other one", BattleRating = BattleRatingMatchSettings.BattleRating,
    });

    void Finish(GameOverResult result)
    {
        var hasArrived = false;
        BAASManager.OnGameFinished(MadeUpMatch.Book(result), arrived => hasArrived = arrived);
        StepUntil(() => hasArrived, 10, "the match has arrived");
        GameSetup.Instance.ResultData!.CollectBattleRatingFromBattleRatingMatchSettings();
    }

    void LetReportsArrive() =>
        StepUntil(static () => MatchCalls.FindNext(KeptData.Owner) is null, 10, "the server has heard of the match");
}
