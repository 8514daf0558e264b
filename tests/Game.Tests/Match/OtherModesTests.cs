/*
 * Plays whole matches outside the usual single player course: two people at one screen, and a
 * finished match played again from its recording. The second test takes the first match down
 * completely, passes the recording through JSON text and builds a new setup from it. Both runs are
 * compared by the marker counts of the two boards.
 */
namespace Quarvel.Corvane.Tests.Match;

public sealed class OtherModesTests : MatchTest
{
    [Theory]
    [InlineData(RuleType.OneShot, FleetSetupType.Standard)]
    [InlineData(RuleType.Chain, FleetSetupType.Russian)]
    public void Two_people_at_one_screen_play_to_the_end_and_only_the_game_counts(RuleType rules, FleetSetupType fleet)
    {
        StartMatch(GameType.MultiPlayerHotSeated, rules: rules, fleet: fleet);
        PlayToTheEnd();
        // Holds in both directions: winner 2 needs a beaten first player, and any other winner
        // needs him undefeated.
        Assert.Equal(Screens.HotseatWinner == 2, Player.Player1!.IsDefeated);
        Assert.Equal(
            (1, 0, 0), (Profile.Instance.Statistics.HotseatGamesTotal, Profile.Instance.Statistics.GamesTotal, Profile.Data.ExperiencePoints));
    }

    [Theory]
    [InlineData(RuleType.Streak)]
    [InlineData(RuleType.ThreeShot)]
    [InlineData(RuleType.Salvo)]
    public void A_recorded_match_plays_again_shot_by_shot(RuleType rules)
    {
        StartMatch(GameType.SinglePlayer, rules: rules, keepDistance: true);
        PlayToTheEnd();
        // Turned into an array now, because these boards are gone once the owners below are
        // destroyed.
        var boards = Player.Both.Select(static player => player.Grid.GetGridMarkerCount()).ToArray();
        var recorded = GameSetup.Instance.ResultData!.Replay!.ToDictionary();
        GameSetup.Kill();
        Manager.Owner.Destroy();
        Screens.Owner.Destroy();

        // Writing and reading the record as text shows that nothing in it depends on the live
        // objects of the first match.
        var replay = new Replay((Record)Json.Read(Json.Write(recorded))!) { IsReadOnly = true };
        var setup = GameSetup.Create();
        (setup.Replay, setup.RuleType, setup.FleetSetupType, setup.GameType) = (replay, replay.RuleType, replay.FleetSetupType, replay.GameType);
        (setup.Player1Data, setup.Player2Data, setup.RuleSetExtensionKeepDistance) =
            (replay.Player1Data, replay.Player2Data, replay.RuleExtensionKeepDistance);
        Enter(setup);
        StepUntil(() => Screens.IsReplayOver, 3000, "the recording is over");
        Assert.Equal(boards, Player.Both.Select(static player => player.Grid.GetGridMarkerCount()));
    }
}
