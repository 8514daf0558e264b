namespace Quarvel.Corvane.Tests.Match;

public sealed class EndOfMatchTests : MatchTest
{
    /// <summary>The file before the last save stays on the disk, so it shows whether there was another one in between.</summary>
    [Fact]
    public void Everything_that_a_match_brings_is_stored_in_the_save_in_which_it_ends()
    {
        Tournament.ProcessTournamentInfo(new() { ["weeklySp"] = new Record { ["versionId"] = 7L } });
        StartMatch(GameType.SinglePlayer);
        StepUntil(static () => Manager.Turn > 2, 60, "some shots have fallen");
        Player.MyPlayer!.ListLoot.Add(new Loot(default, 3, UnitType.Carrier, FleetType.US, LootType.Grid));
        Player.MyPlayer.ListLoot.Add(new Loot(default, 5, UnitType.Carrier, FleetType.US, LootType.Grid) { IsUniversalBlueprint = true });
        Player.MyOpponent!.ListUnits.ForEach(static ship => ship.Hitpoints = 0);
        Host.Preferences.Save();
        var running = Read("preferences.json");

        Manager.GameStateMachine!.HandleGameOver();
        Assert.Equal(running, Read("preferences.earlier.json"));

        var (won, found) = (GameSetup.Instance.ResultData!, Profile.GetBlueprint(UnitType.Carrier, FleetType.US, 0)!.CurrentAmount);
        Assert.NotEmpty(won.GrantedMedals!);
        RestartProcess();
        var (profile, career) = (Profile.Instance, Profile.Instance.Statistics);
        Assert.False(GSMSinglePlayer.HasSnapshot());
        Assert.Equal((1, 1), (career.GamesWon, career.GamesTotal));
        Assert.Equal(won.Experience, profile.ExperiencePoints);
        Assert.Equal(won.Score, career.SinglePlayer.Total.TotalScore);
        Assert.Equal(won.GrantedMedals!.Select(static medal => medal.MedalType), profile.Medals.Select(static medal => medal.MedalType));
        Assert.Equal((found, 5), (Profile.GetBlueprint(UnitType.Carrier, FleetType.US, 0)!.CurrentAmount, FoundBlueprints.Count));
        Assert.Equal(7, Assert.Single(career.Graphs.SinglePlayerGraph.GetLatestWeeklyStats(9)).Id);
    }

    string Read(string file) => File.ReadAllText(Path.Combine(DataFolder, file));
}
