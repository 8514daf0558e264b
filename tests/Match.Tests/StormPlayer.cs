using Brinewake.Rival;
using Brinewake.Rival.Tests;
using Quarvel.Corvane;
using Quarvel.Corvane.Interface;
using Quarvel.Corvane.Networking;

namespace Brinewake.Tests;

/// <summary>Plays the match that runs in his game, and finds back to it. He mostly knows at once what he wants, and seldom gives up.</summary>
sealed class StormPlayer(string name, SeparateRun game, BreakableRoad road)
{
    /// <summary>How often he looks at his screen in a second.</summary>
    public const int Looks = 5;
    static readonly string[] answers = ["Reconnect", "Yes", "Close", "Continue", "No"];
    static readonly string[] farewells = ["End the match", "No"];
    static readonly (string Words, string End)[] ends =
        [("You won.", "Win"), ("You lost.", "Loss"), ("It was a draw.", "Draw"), ("It counts as lost", "Loss")];
    string seen = "";
    int rest;
    int looksAtMenu;

    public string Name => name;
    public SeparateRun Game => game;
    public BreakableRoad Road => road;
    public SlowLine Line { get; set; } = null!;
    public Diary Diary { get; set; } = null!;

    /// <summary>His program has died.</summary>
    public bool IsOff { get; set; }
    public bool IsAway => IsOff || game.IsAsleep;

    /// <summary>How the match has ended, as he has read it last.</summary>
    public string? End { get; set; }
    public bool HasGivenUp { get; private set; }

    /// <summary>Nothing has happened in his menu for a while. He waits longer when his game still knows of a match.</summary>
    public bool IsDone { get; private set; }

    /// <summary>Does what his screen asks for, after a moment in which he has thought of it.</summary>
    public void Look(Random chance)
    {
        if (Diary.Seen != seen)
        {
            var isSlow = chance.Next(WindowManager.CurrentWindow is null ? 50 : 6) == 0;
            (seen, rest) = (Diary.Seen, isSlow ? chance.Next(10, 70) * Looks : chance.Next(Looks));
        }
        if (rest-- > 0)
            return;
        try
        {
            var idle = looksAtMenu;
            looksAtMenu = 0;
            if (WindowManager.CurrentWindow is { } window)
                Answer(window, chance);
            else if (Panel.TransitionPlaying)
                return;
            else if (Panel.CurrentPanel is FleetSetupPanel)
                PlaceFleet();
            else if (Panel.CurrentPanel is GameResultsPanel)
                LeaveResults();
            else if (Gunner.MayFire)
                Fire(chance);
            else if (Panel.CurrentPanel is MainNavigationSnapPanel && !GameStateManager.IsAvailable && !RoomMatchmaker.IsMatchmakingInProcess)
                IsDone = (looksAtMenu = idle + 1) > (SavedRoomData.Current is null ? 8 : 100) * Looks;
        }
        catch (OutOfReachException)
        {
            // Something has come in between. He looks again.
        }
    }

    void Answer(Window window, Random chance)
    {
        if (window is ProgressIndicatorWindow or MatchmakingWindow || window.InterfaceLock)
            return;
        var labels = window.Owner.GetAllInTree<Label>();
        End = Array.Find(ends, end => labels.Exists(label => label.Text.Contains(end.Words))).End ?? End;
        string[] wishes = chance.Next(20) == 0 ? [.. farewells, .. answers] : answers;
        var buttons = labels.Where(static label => label.Owner.GetInParents<Button>() is not null).ToLookup(static label => label.Text);
        if (Array.Find(wishes, buttons.Contains) is not { } answer)
        {
            window.OnButtonClose();
            return;
        }
        HasGivenUp |= farewells.Contains(answer);
        Diary.Write($"> {answer}");
        game.Host.Tap(buttons[answer].First().Owner.GetInParents<Button>()!.Owner);
    }

    void PlaceFleet()
    {
        if (GameStateManager.Instance.CurrentGameState is not (GameState.Player1FleetSetup or GameState.Player2FleetSetup))
            return;
        game.Host.Tap("RANDOM");
        game.Host.Tap("START BATTLE");
    }

    void LeaveResults()
    {
        End = GameSetup.Instance.ResultData?.GameOverResult.ToString() ?? End;
        GameStateManager.Instance.OnGameOverContinue();
    }

    /// <summary>Often he knows where a ship is: a match needs more storms than shots at water.</summary>
    void Fire(Random chance)
    {
        if (chance.Next(500) > 0)
        {
            game.Host.Fire(chance.Next(2) == 0 ? RoadTest.TilesOf(Player.MyOpponent!, withShip: true).Find(static tile => !tile.IsTarget()) : null);
            return;
        }
        HasGivenUp = true;
        Diary.Write("> gives up");
        GameStateManager.Instance.OnAbortGame();
    }
}
