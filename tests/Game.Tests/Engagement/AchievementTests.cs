using Quarvel.Corvane.Tests.Match;
using static Quarvel.Corvane.AchievementType;

namespace Quarvel.Corvane.Tests.Engagement;

public sealed class AchievementTests : MatchTest
{
    readonly List<AchievementType> told = [];
    bool isPlatformThere = true;

    public AchievementTests()
    {
        SGNManager.Platform = () => new PlayedPlatform(this);
        AchievementsManager.Watch();
    }

    /// <summary>So many ships of each fleet still float, with one hit point each. The last four of a fleet are sea fortresses.</summary>
    [Theory]
    [InlineData(10, 0, Difficulty.Hard, new[] { WonNoShipLost, BaptismOfFire, BalticFleet, FleetProblem })]
    [InlineData(1, 0, Difficulty.Easy, new[] { PyrrhicVictory, BaptismOfFire, BalticFleet })]
    [InlineData(0, 8, Difficulty.Hard, new[] { LostNoEnemyShipSunk })]
    [InlineData(0, 5, Difficulty.Hard, new AchievementType[0])]
    [InlineData(0, 0, Difficulty.Hard, new[] { MutualDestruction })]
    public void A_match_earns_what_its_end_shows(int ownShips, int enemyShips, Difficulty difficulty, AchievementType[] expected)
    {
        StartMatch(GameType.SinglePlayer, difficulty, RuleType.Salvo, FleetSetupType.Russian);
        Leave(Player.MyPlayer!, ownShips);
        Leave(Player.MyOpponent!, enemyShips);
        Observer.RaiseEvent_GameOverResultsProceeded(Manager.GameStateMachine!.RuleSet.GetFinalResults());
        Assert.Equal(expected.Append(ShakedownCruise).Order(), AchievementsManager.UnlockedAchievements.Order());

        static void Leave(Player player, int ships)
        {
            for (var i = 0; i < player.ListUnits.Count; i++)
                player.ListUnits[i].Hitpoints = i < ships ? 1 : 0;
        }
    }

    [Fact]
    public void The_first_ship_sunk_counts_and_a_fortress_is_none()
    {
        StartMatch(GameType.SinglePlayer, rules: RuleType.Streak, fleet: FleetSetupType.Russian);
        Screens.MakeCaptain = null;
        WaitForTurn();
        Sink(UnitType.SeaFortress);
        Assert.Equal([FirstShotFirstHit], AchievementsManager.UnlockedAchievements);
        Sink(UnitType.Cruiser);
        Sink(UnitType.Destroyer);
        Assert.Equal([FirstShotFirstHit, FirstKillCruiser, VolleyFire], AchievementsManager.UnlockedAchievements);

        static void Sink(UnitType type)
        {
            var ship = Player.MyOpponent!.ListUnits.Find(unit => unit.UnitType == type)!;
            foreach (var tile in Player.MyOpponent.Grid.Tiles.Where(tile => tile.GetOccupyingUnit() == ship).ToList())
                Manager.OnCurrentPlayerShotsAtTile(tile);
        }
    }

    [Fact]
    public void Misses_add_up_although_the_process_is_killed_between_them()
    {
        StartMatch(GameType.SinglePlayer, Difficulty.Easy);
        Screens.MakeCaptain = null;
        for (var i = 1; i <= 20; i++)
        {
            Assert.DoesNotContain(TwentyMisses, AchievementsManager.Earned);
            WaitForTurn();
            Manager.OnCurrentPlayerShotsAtTile(Player.MyOpponent!.Grid.Tiles.First(static tile => tile.GetOccupyingUnit() is null && tile.IsPlain()));
            StepUntil(static () => Manager.CurrentGameState != GameState.Player1Turn, 5, "the turn is over");
            if (i != 12)
                continue;
            RestartProcess();
            AchievementsManager.Watch();
            Enter(GameSetup.Create(GSMSinglePlayer.GetSnapshot()!));
        }
        Assert.Contains(TwentyMisses, AchievementsManager.Earned);
    }

    [Fact]
    public void What_the_platform_missed_it_hears_later_and_only_once()
    {
        isPlatformThere = false;
        Profile.Instance.HitMarkers.Add(new HitMarkerData(1));
        AchievementsManager.OnEnterStartScene();
        var progress = Profile.Instance.Statistics.AchievementProgress;
        progress.MarkFleetFormationWin(FleetFormationWinFlag.All);
        AchievementsManager.Reconcile();
        Assert.Empty(told);
        SGNManager.Existing!.Owner.Destroy();
        isPlatformThere = true;
        Profile.Instance.HitMarkers.Add(new HitMarkerData(2));
        AchievementsManager.Reconcile();
        Assert.Equal([FireForEffect, LineAhead, BalticFleet, OrderOfBattle, GrandFleet], told);
        Assert.Empty(AchievementsManager.PendingUnlocks);
    }

    [Fact]
    public void Deleted_ones_do_not_return_and_those_of_another_device_are_not_told_again()
    {
        AchievementsManager.HandleBattleRatedWeeklyResult(Place(1));
        AchievementsManager.HandleBattleRatedSeasonResult([]);
        ServerAnswers.Make().Standing.ReadAttributes(new Record { ["attributes"] = new Record { ["DELETE_UNLOCKED_ACHIEVEMENTS"] = "1" } });
        AchievementsManager.HandleBattleRatedSeasonResult(Place(25));
        Assert.Equal([HallOfChampions], AchievementsManager.UnlockedAchievements);
        AchievementsManager.FromDictionary(new Record { ["earned"] = new List<object?> { 7L, 44L, 999L } });
        AchievementsManager.Reconcile();
        Assert.Equal([TopOfTheGroup, HallOfChampions, FirstShotFirstHit], told);
        Assert.Equal([HallOfChampions], AchievementsManager.Unseen);

        static Record Place(int rank) => new() { ["tournament"] = new Record { ["tRank"] = (long)rank } };
    }

    void WaitForTurn() => StepUntil(static () => Manager is { CurrentGameState: GameState.Player1Turn, CurrentPlayer.IsMe: true }, 30, "the player is to shoot");

    sealed class PlayedPlatform : SGNManager
    {
        readonly AchievementTests test;

        public PlayedPlatform(AchievementTests test) => (this.test, HasService) = (test, test.isPlatformThere);

        public override void UnlockAchievement(AchievementType achievement, float percent) => test.told.Add(achievement);
    }
}
