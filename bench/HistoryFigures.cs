/*
 * Measures how long a quick match takes to join the stored history, then how long the window with
 * that history takes to open. PrintWriting needs no display and runs first, because the text it
 * returns is what Print puts into the store of each later host. ListFigures lends the host and the
 * frame that is drawn before the clock starts.
 */
using System.Diagnostics;
using Brinewake.Engine.Desktop;

namespace Brinewake.Bench;

/// <summary>A player with a hundred quick matches behind him: what one more costs, and how long their list takes to open.</summary>
static class HistoryFigures
{
    const string Key = "historyQm";
    const int Matches = 100;
    const int Rounds = 30;

    public static void Print()
    {
        var stored = PrintWriting();
        if (Display.FindObstacle() is { } obstacle)
        {
            Console.WriteLine($"The list was not measured. {obstacle}");
            return;
        }
        DesktopWindow.TryOpen("Brinewake figures", ListFigures.Width, ListFigures.Height, isHidden: false);
        var opening = new Figure(Rounds);
        for (var i = 0; i < Rounds; i++)
        {
            using var host = ListFigures.NewHost();
            using var renderer = new Renderer();
            // Drops what the round before had read, so that the window has to work from the stored
            // text again.
            MatchHistoryData.Forget();
            PlayerPrefsWrapper.SetString(Key, stored);
            ListFigures.Draw(host, renderer);
            var start = Stopwatch.GetTimestamp();
            MatchHistoryListWindow.ShowWindow();
            host.Step();
            renderer.Draw(ListFigures.Width, ListFigures.Height);
            var taken = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            ScreenFigures.Finish();
            // Round 0 is printed alone and left out of the median, which is that of the other 29:
            // index 14 after sorting.
            if (i == 0)
                Figure.Print($"The list of {Matches} quick matches, the first of a run", taken, "ms", "");
            else
                opening.Add(taken);
        }
        DesktopWindow.Close();
        Figure.Print($"The list of {Matches} quick matches opens, read from the store", opening.Median, "ms", "goal 16 ms");
    }

    /// <returns>What is stored then.</returns>
    static string PrintWriting()
    {
        using var host = new HeadlessHost(new HostSettings());
        BuiltInContent.Register(host.Assets);
        GameScenes.Register(host.Scenes);
        MatchScreenFigures.StartMatch();
        while (GameStateManager.Instance.CurrentGameState != GameState.Player1Turn)
            host.Step();
        var (own, enemy) = (Player.MyPlayer!, Player.MyOpponent!);
        own.PlayerData.FleetSetup = own.Grid.GetFleetSetup();
        // A copy of the player's own record with another Id and the enemy's fleet, so that the
        // entry has two human players.
        enemy.PlayerData = new HumanPlayerData(own.PlayerData.ToDictionary()) { Id = "opponent", FleetSetup = enemy.Grid.GetFleetSetup() };
        // Set once the match is running, so it is the booking below that sees a quick match.
        GameSetup.Instance.GameType = GameType.MultiPlayerQuickmatch;
        var results = new FinalResultData { Player = own, Turn = 31, Score = 4100, GameOverResult = GameOverResult.Win };
        var writing = new Figure(Rounds);
        for (var i = 0; i < Matches + Rounds; i++)
        {
            var start = Stopwatch.GetTimestamp();
            MatchHistoryData.ProcessMatchHistory(GameSetup.Instance, results);
            // The first 100 calls only fill the history; calls 100 to 129 are timed.
            if (i >= Matches)
                writing.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
        Figure.Print($"A quick match joins the {Matches} before it", writing.Median, "ms", "goal 2 ms");
        return PlayerPrefsWrapper.GetString(Key);
    }
}
