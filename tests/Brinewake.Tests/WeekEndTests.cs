/*
 * Follows one player's weekly championship from the booked matches to the prize. Ida books a score
 * and stores another one offline, a week passes, and the results come as a present that pays gold
 * at once and shows two windows in turn. Restarts and killed windows come in between: a window
 * must return until it is closed by its button, and the gold must be paid only once.
 */
using Quarvel.Corvane;
using Quarvel.Corvane.Interface;
using Quarvel.Corvane.UserEvents;

namespace Brinewake.Tests;

public sealed class WeekEndTests : TwoPlayerTest
{
    [Fact]
    public void The_place_of_a_week_is_paid_while_the_menu_stands_open_and_told_once_whatever_dies()
    {
        In(Ida, () =>
        {
            // One match reaches the server at once, the other one when the line is back.
            Book(score: 300);
            // Calls wait in a queue for each account, so no next call means that the server has
            // taken them all.
            StepUntil(static () => MatchCalls.FindNext(BAASManager.Instance.Account.BaasId) is null, 10, "the match has arrived");
            Assert.Equal((1, 1), (Tournament.TournamentInfoSinglePlayerWeekly.Rank, Leaderboard.CurrentCachedProgress));
            // This second score takes the road through the offline store. With the 300 from above
            // it makes the 350 that the result must show.
            OfflineLeaderboardHandler.StoreOfflineScore(50, LeaderboardType.Singleplayer);
            OfflineLeaderboardHandler.HandleOfflineScores();
            StepUntil(static () => MatchCalls.FindNext(BAASManager.Instance.Account.BaasId) is null, 10, "the scores have arrived");
        });
        // Read before the week ends, because the prize is added without any click.
        var gold = Of(Ida, static () => GoldCurrency.Amount);
        LetPass(TimeSpan.FromDays(7));
        In(Ida, () =>
        {
            StepUntil(static () => Presents.Waiting.Any(IsOfChampionship), 200, "the results have come");
            var result = Presents.Waiting.First(IsOfChampionship).Read.Part(Leaderboard.ResultKey).Part("tournament");
            var reward = TournamentPayoutData.CreateTournamentPayoutRewardData(result.Entries);
            Assert.Equal((1, 350, gold + 300), (result.Int("tRank", 0), result.Int("score", 0), GoldCurrency.Amount));
            Assert.Equal((300, 1), (reward.Gold, Profile.Instance.Statistics.Championship.GetCount(
                LeaderboardType.Singleplayer, LeaderboardChampionshipType.Weekly, 1)));
            Assert.Equal(1, Profile.Instance.Statistics.Tournament.GetSinglePlayerWeeklyCount(1));
            Await<TournamentRewardWindow>();
            // The window was seen but not closed, so it has to show again after the restart.
            RestartProcess();
            StartProgram();
            Await<TournamentRewardWindow>();
            Close();
            Await<ChampionshipRewardWindow>();
            WindowManager.KillAllWindows(); // as a match does
            Await<ChampionshipRewardWindow>();
            Close();
            // Both windows were closed by their button now, so neither may return and the gold
            // stays at 300 more than before.
            RestartProcess();
            StartProgram();
            Step(seconds: 10);
            Assert.Equal((false, gold + 300), (WindowManager.WindowIsVisible, GoldCurrency.Amount));
        });

        static bool IsOfChampionship(Present present) => present.Kind == PresentKind.Championship;
    }

    void Await<T>() where T : Window
    {
        StepUntil(static () => WindowManager.CurrentWindow is T, 60, $"{typeof(T).Name} shows");
        Step(seconds: 10);
    }

    void Close()
    {
        WindowManager.CurrentWindow!.OnButtonClose();
        Step(seconds: 1);
    }

    static void Book(int score)
    {
        GameSetup.Kill();
        var setup = GameSetup.Create();
        (setup.GameType, setup.RuleType, setup.FleetSetupType) = (GameType.SinglePlayer, RuleType.Streak, FleetSetupType.Standard);
        setup.Player1Data = Profile.GetPlayerData();
        // Score and RawScore differ on purpose of the sum: 300 + 50 gives the 350 expected above,
        // while 200 + 50 would not.
        setup.ResultData = new FinalResultData { GameOverResult = GameOverResult.Win, Score = score, RawScore = 200, Turn = 20 };
        // The match is booked before its end is announced in the next line, and SaveTogether wraps
        // whatever the booking stores.
        PlayerPrefsWrapper.SaveTogether(() => BAASManager.BookFinishedGame(setup, setup.ResultData));
        BAASManager.OnGameFinished(setup.ResultData, static _ => { });
    }
}
