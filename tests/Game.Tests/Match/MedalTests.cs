using static Quarvel.Corvane.MedalType;

namespace Quarvel.Corvane.Tests.Match;

public sealed class MedalTests : MatchTest
{
    static Statistics Career => Profile.Instance.Statistics;

    /// <summary>So many ships of each fleet still float, with as many hit points each. Nobody has shot yet, so only the outcome earns.</summary>
    [Theory]
    [InlineData(6, 2, 0, Difficulty.Medium, 2, new[] { GreaterDomination, VictoryMedal })]
    [InlineData(6, 2, 0, Difficulty.Easy, 2, new MedalType[0])]
    [InlineData(3, 2, 0, Difficulty.Hard, 149, new[] { Domination, VictoryMedal, MedalOfHonor, GreaterMedalOfHonor })]
    [InlineData(1, 1, 0, Difficulty.Medium, 0, new[] { BattleshipSurvivor, PhyrrusAward })]
    [InlineData(0, 0, 0, Difficulty.Medium, 2, new[] { MutualDestruction })]
    [InlineData(0, 1, 1, Difficulty.Easy, 2, new[] { NobleDefeat })]
    [InlineData(0, 1, 2, Difficulty.Medium, 2, new MedalType[0])]
    public void The_outcome_earns_medals(int ownShips, int hitPoints, int enemyShips, Difficulty difficulty, int winsBefore, MedalType[] expected)
    {
        StartMatch(GameType.SinglePlayer, difficulty);
        Career.GetStatsSet(GameType.SinglePlayer, FleetSetupType.Standard, RuleType.OneShot, difficulty)!.RunningWinsInARow = winsBefore;
        Leave(Player.MyPlayer!, ownShips, hitPoints);
        Leave(Player.MyOpponent!, enemyShips, 1);
        Assert.Equal(expected.Append(FirstFightSingleplayer), Grant());
        Assert.DoesNotContain(FirstFightSingleplayer, Grant());
    }

    [Fact]
    public void Shots_and_finds_earn_medals()
    {
        StartMatch(GameType.SinglePlayer, rules: RuleType.Streak);
        Profile.UpdateMedals([new Medal(FirstFightSingleplayer)]);
        Career.MedalCounters.UnitDestroyedFirst[(int)UnitType.PatrolBoat] = 4;
        var running = Manager.RunningStats!;
        var boat = Player.MyOpponent!.ListUnits.Find(static ship => ship.UnitType == UnitType.PatrolBoat)!;
        boat.Hitpoints = 0;
        running.CountHit(boat, turn: 1);
        (running.Shots, running.Hits, running.MaxHitsTurn) = (8, 6, 5);
        Player.MyPlayer!.ListLoot.AddRange(Player.MyOpponent.Grid.AllLoot);
        Leave(Player.MyPlayer, 0, 0);
        Assert.Equal([NeedleInAHaystack, Sharpshooter, GoodShooting, PatrolboatExpert, SixthSense, PlundererMedal], Grant());
        Assert.Equal(0, Career.MedalCounters.UnitDestroyedFirst[(int)UnitType.PatrolBoat]);
    }

    [Fact]
    public void Who_wins_after_he_was_all_but_beaten_has_turned_the_match()
    {
        StartMatch(GameType.SinglePlayer, rules: RuleType.Streak);
        Leave(Player.MyPlayer!, 1, 2);
        Manager.CurrentPlayer = Player.MyOpponent;
        Manager.OnCurrentPlayerShotsAtTile(Player.MyPlayer!.Grid.Tiles.First(static tile => tile.GetOccupyingUnit() is { Hitpoints: 2 }));
        Leave(Player.MyOpponent!, 0, 0);
        Assert.Contains(TurnedAround, Grant());
    }

    [Fact]
    public void Ranks_and_fleets_earn_a_medal_once()
    {
        Profile.Data.ExperiencePoints = RuleSetSettings.Instance.GetExperiencePointsNeedForRank(RuleSetSettings.CaptainRank) - 1;
        StartMatch(GameType.SinglePlayer);
        Leave(Player.MyPlayer!, 0, 0);
        foreach (var kind in Enum.GetValues<UnitType>().Take(Blueprint.KindsOfShips))
            Profile.Instance.Blueprints.GetOrAdd((kind, FleetType.Polish, 0), () => new Blueprint(kind, FleetType.Polish)).Complete();
        Assert.Equal([FleetCollectorPOLISH, FirstFightSingleplayer, OfficerMedal, CaptainsCross], Grant());
        Assert.Empty(Grant());
        Assert.All(Profile.Instance.Medals, static medal => Assert.Equal(1, medal.Count));
    }

    [Theory]
    [InlineData(GameType.MultiPlayerHotSeated, 0)]
    [InlineData(GameType.MultiPlayerQuickmatch, -1)]
    public void Nobody_earns_medals_at_one_screen_or_without_honor(GameType type, long honor)
    {
        StartMatch(GameType.SinglePlayer);
        GameSetup.Instance.GameType = type;
        Honor.ImportData(new() { ["HonorState"] = honor });
        Assert.Empty(Grant());
        Assert.Equal(0, Career.MedalCounters.OnlinePlayStreak);
    }

    static List<MedalType> Grant()
    {
        var results = Manager.GameStateMachine!.RuleSet.GetFinalResults();
        MedalManager.ProcessFinalResults(results);
        return results.GrantedMedals!.ConvertAll(static medal => medal.MedalType);
    }

    static void Leave(Player player, int ships, int hitPoints)
    {
        for (var i = 0; i < player.ListUnits.Count; i++)
            player.ListUnits[i].Hitpoints = i < ships ? hitPoints : 0;
    }
}
