using Quarvel.Corvane;
using Quarvel.Corvane.Interface;
using Quarvel.Corvane.UserEvents;

namespace Brinewake.Tests;

/// <summary>"Where do I stand?", after a match and in the menu.</summary>
public sealed class RankingTests : TwoPlayerTest
{
    [Fact]
    public void A_won_match_leads_to_its_place_and_when_the_week_has_ended_to_the_hall_of_fame()
    {
        In(Bo, () =>
        {
            MadeUpMatch.Prepare(GameType.SinglePlayer, new HumanPlayerData());
            var hasArrived = false;
            BAASManager.OnGameStarted(GameSetup.Instance);
            BAASManager.OnGameFinished(MadeUpMatch.Book(GameOverResult.Loss), arrived => hasArrived = arrived);
            StepUntil(() => hasArrived, 10, "Bo's match has arrived");
            GameSetup.Kill();
        });
        In(Ida, () =>
        {
            Options.GameOptions.EnableAutoSkipPagesInResultScreen = Options.GameOptions.EnableFastResultsScreen = true;
            StartMatch(RuleType.Streak);
            SinkFleetOf(Enemy);
            WaitFor<GameResultsPanel>();
            StepUntil(CloseWindowsUntilTheEnd, 60, "the results have been told");
            Tap("Leaderboard");
            StepUntil(static () => WindowManager.CurrentWindow is LeaderboardWindow, 5, "the boards show");
            WaitForRows(2);
            Assert.Equal(("1", "Your place out of 2"), (Find<Label>("Figures/Place").Text, Find<Label>("Standing/Caption").Text));
            Answer("Close");
            Tap("Ways on/Menu");
            WaitFor<MainNavigationSnapPanel>();
            Tap("Tabs/Ranking");
            WaitFor<LeaderboardPanel>();
            Tap("Headings/Computer");
            WaitForRows(2);
        });
        // Bo is told the same from below.
        In(Bo, () =>
        {
            Tap("Tabs/Ranking");
            WaitFor<LeaderboardPanel>();
            Tap("Headings/Computer");
            WaitForRows(2);
            Assert.Equal("2", Find<Label>("Figures/Place").Text);
        });
        LetPass(TimeSpan.FromDays(7));
        // His page stands open while the week ends.
        In(Bo, () => StepUntil(() => Find<Label>("Figures/Place").Text == "None yet", 20, "the new week shows"));
        In(Ida, () =>
        {
            Tap("HallOfFame");
            WaitFor<HallOfFamePanel>();
            Tap("Headings/Computer");
            StepUntil(static () => Panel.CurrentPanel!.Owner.GetInTree<LeaderboardListEntry>() is not null, 10, "the winners show");
            Assert.Equal(["Last week", "1", Profile.DisplayName, "2"], Panel.CurrentPanel!.Owner.GetInTree<RowList>()!.Owner.GetAllInTree<Label>()
                .ConvertAll(static label => label.Text).Where(static (_, index) => index is 0 or 1 or 2 or 4));
        });
    }

    void WaitForRows(int count) =>
        StepUntil(() => Host.Scenes.FindAll<LeaderboardListEntry>().Count == count, 10, $"{count} players stand there");

    /// <summary>Whatever the match has brought is read.</summary>
    bool CloseWindowsUntilTheEnd()
    {
        if (WindowManager.CurrentWindow is { InterfaceLock: false })
            Press(Key.Escape);
        return Host.Scenes.FindObject("Leaderboard") is { } && !WindowManager.WindowIsVisible
            && !Presents.Waiting.Any(static present => present.Kind == PresentKind.Milestone);
    }
}
