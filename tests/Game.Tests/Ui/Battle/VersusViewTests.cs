/*
 * Checks the record of wins and losses that is shown when two players meet. One test goes through
 * the opponents' screen twice, before and after a win against the same rival. The other builds a
 * VersusView by itself and compares its record with the one in the large view that a tap opens.
 * The numbers come from the player's own statistics or, against a person, from the history with
 * that opponent.
 */
namespace Quarvel.Corvane.Tests.Ui.Battle;

public sealed class VersusViewTests : MatchScreenTest
{
    [Fact]
    public void Who_meets_an_old_rival_sees_their_record_before_the_match()
    {
        StartMatch();
        Step(seconds: 1);
        Enemy.PlayerData = GameSetup.Instance.Player2Data = new HumanPlayerData { Id = "rival", Name = "Maru" };
        Screens.ShowOpponents(GameSetup.Instance, static () => { });
        Assert.False(Find("Versus/Wins").Active);
        // Enters one win against the rival set above, so the second showing has a record of 1 to 0
        // where the first had none to show.
        OpponentMatchHistoryData.ProcessOpponentMatchHistoryData(new FinalResultData { Player = Own, GameOverResult = GameOverResult.Win });
        (GameSetup.Instance.GameType, ((HumanPlayerData)Enemy.PlayerData).LeaderboardRank) = (GameType.MultiPlayerQuickmatch, 7);
        Screens.ShowOpponents(GameSetup.Instance, static () => { });
        Step(seconds: 3);
        Assert.Equal("7.", Find<LeaderboardRankDisplay>("Enemy side/Plate/Place").Owner.GetInTree<Label>()!.Text);
        Assert.Equal(("1", "0"), (Find<Label>("Versus/Wins").Text, Find<Label>("Versus/Losses").Text));
    }

    /// <summary>
    /// Without a game there is no record, but a single draw is enough to show 0 : 0. Against a
    /// person the 3 and 2 from the single player statistics must not appear: a stranger has no
    /// record, the rival has 1 : 0.
    /// </summary>
    [Theory]
    [InlineData(3, 2, 0, null, "3 : 2")]
    [InlineData(0, 0, 0, null, null)]
    [InlineData(0, 0, 1, null, "0 : 0")]
    [InlineData(3, 2, 0, "stranger", null)]
    [InlineData(3, 2, 0, "rival", "1 : 0")]
    public void Both_players_stand_beside_their_record(int wins, int losses, int draws, string? person, string? told)
    {
        StartMatch();
        // The record is looked up by type, fleet, rule and difficulty, so these four have to agree
        // with the match that StartMatch begins.
        var games = Profile.Instance.Statistics.GetStatsSet(GameType.SinglePlayer, FleetSetupType.Standard, RuleType.OneShot, Difficulty.Easy)!;
        (games.Wins, games.Losses, games.Draws) = (wins, losses, draws);
        if (person is not null)
        {
            var stranger = new HumanPlayerData { Id = "rival", Name = "Maru" };
            Enemy.PlayerData = stranger;
            GameSetup.Instance.GameType = GameType.MultiPlayerPlayWithFriends;
            OpponentMatchHistoryData.ProcessOpponentMatchHistoryData(new FinalResultData { Player = Own, GameOverResult = GameOverResult.Win });
            // The win was entered under "rival". Changing the Id afterwards shows that the history
            // is found by Id, since the name stays the same.
            stranger.Id = person;
        }
        var view = VersusView.Make(Screens.Owner.Find("Screens")!, isWide: true);
        view.Owner.Element!.Place(default, new(1, 0.5f), new(0.5f), default, default);
        view.OfferLargeView();
        view.Init();
        Step();
        Assert.Equal(told, Record(view.Owner));
        Tap(view.Owner.Find("Enemy plate")!);
        Step(seconds: 0.5);
        // The tap has opened a window with a VersusView of its own, which must tell the same
        // record.
        Assert.Equal(told, Record(WindowManager.CurrentWindow!.Owner.GetInTree<VersusView>()!.Owner));

        // A missing record and a hidden one both give null, so the tests need not tell them apart.
        static string? Record(SceneObject view) =>
            view.Find("Record") is { Active: true } record ? string.Join(' ', record.Children.Select(static part => part.Get<Label>()!.Text)) : null;
    }
}
