/*
 * Follows Escape through the stages of a match: handing over the seat, placing the fleet, meeting
 * the opponent, a turn, and the results. Each test brings the match to its stage through the menu
 * and waits for the panel there. AskToLeave then opens the question and answers "Stay", which
 * leaves the match running, so that a test can go on to another stage or leave for good.
 */
using Quarvel.Corvane.Tests.Ui.Menu;

namespace Quarvel.Corvane.Tests.Ui.Battle;

/// <summary>Where Escape leads in a match.</summary>
public sealed class WayBackTests : MenuTest
{
    [Fact]
    public void Before_the_first_turn_it_asks_before_it_ends_the_match()
    {
        OpenMenu();
        ModeStart.Of(GameType.MultiPlayerHotSeated).Begin();
        Rest();
        TapAndRest("Continue");
        StepUntil(static () => Panel.CurrentPanel is PlayerTurnPanel, 15, "the seat is handed over");
        AskToLeave();
        TapAndRest("Player turn/Middle/Buttons/Continue");
        Assert.IsType<FleetSetupPanel>(Panel.CurrentPanel);
        AskToLeave();
        // The same question once more, this time answered with leaving.
        Press(Key.Escape);
        Rest();
        Answer("End match");
        WaitForMenu();
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_match_without_a_turn_is_not_said_to_wait(bool olderOneWaits)
    {
        // An empty snapshot is enough for the menu to believe that a match waits. It has to be
        // stored before the menu opens, and it changes the way in: one must then ask for a new
        // match and confirm it.
        if (olderOneWaits)
            PlayerPrefsWrapper.SetString("sngl_snpsht", "{}");
        OpenMenu();
        TapAndRest(olderOneWaits ? "SINGLE PLAYER/NEW" : "SINGLE PLAYER");
        if (olderOneWaits)
            Answer("New match");
        TapAndRest("Continue");
        TapAndRest("START BATTLE");
        StepUntil(static () => Panel.CurrentPanel is OpponentsPresentationPanel && !Panel.TransitionPlaying, 15, "the opponents show");
        Press(Key.Escape);
        Rest();
        Assert.Contains(Host.Scenes.FindAll<Label>(), static label => label.Text == "It has not begun yet.");
        Answer("Leave");
        WaitForMenu();
        // A match left before its first turn neither counts as waiting itself nor removes the
        // older one, so the notice is there exactly when it was there before.
        Assert.Equal(olderOneWaits, Host.Scenes.FindAll<Label>().Any(static label => label.Text == "A match is waiting"));
    }

    [Theory]
    [InlineData(GameType.MultiPlayerQuickmatch, "your honor is not", "Retreat")]
    [InlineData(GameType.MultiPlayerBattleRatingMatch, "your rating falls", "Surrender")]
    public void Against_a_stranger_it_says_what_leaving_costs(GameType type, string price, string leave)
    {
        OpenMenu();
        TapAndRest("SINGLE PLAYER");
        TapAndRest("Continue");
        Tap("START BATTLE");
        StepUntil(static () => Panel.CurrentPanel is OpponentsPresentationPanel && !Panel.TransitionPlaying, 15, "the opponents show");
        // The match was begun against the computer; changing its type now brings up the question
        // for strangers without a second player.
        GameSetup.Instance.GameType = type;
        AskToLeave();
        Press(Key.Escape);
        Rest();
        Assert.Contains(Host.Scenes.FindAll<Label>(), label => label.Text.Contains(price, StringComparison.Ordinal));
        Press(Key.Enter); // which gives nothing up
        Rest();
        // Enter must not choose the costly answer: the window is still open and has to be answered
        // by name.
        Assert.True(WindowManager.WindowIsVisible);
        TapAndRest(leave);
        WaitForMenu();
    }

    [Fact]
    public void In_a_turn_Escape_asks_and_Enter_does_not()
    {
        OpenMenu();
        TapAndRest("SINGLE PLAYER");
        TapAndRest("Continue");
        Tap("START BATTLE");
        // No panel may be open and the turn must be the player's own, or the keys below would meet
        // another screen.
        StepUntil(static () => Panel.CurrentPanel.Alive() is null && GameStateManager.Instance is { Turn: > 0, IsOpponentsTurn: false }, 60, "the player may fire");
        Press(Key.Enter);
        Rest();
        Assert.False(WindowManager.WindowIsVisible);
        AskToLeave();
    }

    [Fact]
    public void From_the_boards_it_leads_back_to_the_results_and_no_farther()
    {
        OpenMenu();
        ModeStart.Of(GameType.MultiPlayerHotSeated).Begin();
        Rest();
        TapAndRest("Continue");
        StepUntil(static () => Panel.CurrentPanel is PlayerTurnPanel, 15, "the seat is handed over");
        // Jumps to the end of the match without playing it, so that the results can be shown at
        // once.
        GameStateManager.Instance.SetGameState(GameState.GameOver);
        MatchInterface.Current.ShowHotseatResult(5, 1);
        Rest();
        TapAndRest("Show boards");
        Assert.IsType<BoardsPanel>(Panel.CurrentPanel);
        // The first Escape leads from the boards to the results. The second is pressed on the
        // results and must change nothing, not even open a question.
        for (var i = 0; i < 2; i++)
        {
            Press(Key.Escape);
            Rest();
            Assert.IsType<HotseatedGameOverPanel>(Panel.CurrentPanel);
            Assert.False(WindowManager.WindowIsVisible);
        }
    }

    /// <summary>
    /// Rests before the key, so that a running transition does not swallow it, and after it, so
    /// that the window is there to answer. If no question comes, there is no "Stay" to choose and
    /// the test fails.
    /// </summary>
    void AskToLeave()
    {
        Rest();
        Press(Key.Escape);
        Rest();
        Answer("Stay");
    }
}
