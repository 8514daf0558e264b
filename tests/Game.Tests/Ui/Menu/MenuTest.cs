namespace Quarvel.Corvane.Tests.Ui.Menu;

/// <summary>Starts the game and stands in its menu.</summary>
public abstract class MenuTest : GameTest
{
    readonly List<string> entered = [];

    /// <summary>The scenes that have come since the last look.</summary>
    protected List<string> Entered
    {
        get
        {
            var seen = entered.ToList();
            entered.Clear();
            return seen;
        }
    }

    protected void OpenMenu(DisplaySettings settings = DisplaySettings.High)
    {
        Options.GameOptions.DisplaySettings = settings;
        // Most players have had their lesson.
        UserFlags.HasSeenTutorial = true;
        Host.Scenes.Entering += scene => entered.Add(scene.Name);
        GameScenes.Start();
        WaitForMenu();
        _ = Entered;
    }

    protected void WaitForMenu()
    {
        StepUntil(static () => StartInterfaceManager.Instance is not null && Panel.CurrentPanel is not null, 15, "the menu shows");
        Rest();
    }

    /// <summary>Leaves the menu for an easy match against the computer.</summary>
    protected static void StartMatch()
    {
        var setup = GameSetup.Create();
        (setup.GameType, setup.RuleType, setup.FleetSetupType, setup.Difficulty) =
            (GameType.SinglePlayer, RuleType.Streak, FleetSetupType.Standard, Difficulty.Easy);
        setup.Player1Data = Profile.GetPlayerData();
        setup.StartGame();
    }

    /// <summary>Wins such a match in one turn, and stands before its results.</summary>
    protected void WinMatch()
    {
        StartMatch();
        StepUntil(static () => GameStateManager.IsAvailable && GameStateManager.Instance.CurrentGameState == GameState.Player1Turn, 60, "the match begins");
        Rest();
        foreach (var tile in Player.MyOpponent!.Grid.Tiles.Where(static tile => tile.GetOccupyingUnit() is not null).ToArray())
            GameStateManager.Instance.OnCurrentPlayerShotsAtTile(tile);
        StepUntil(static () => Panel.CurrentPanel is GameResultsPanel, 15, "the results come");
    }

    /// <summary>Waits until everything has come and gone.</summary>
    protected void Rest() => Step(seconds: 1.5);

    protected void TapAndRest(string path)
    {
        Tap(path);
        Rest();
    }

    /// <summary>Scrolls to a part of a list, and taps it.</summary>
    protected void FindAndTap(string path)
    {
        var part = Find(path);
        part.GetInParents<ScrollView>()!.JumpTo(part.Element!);
        Step();
        TapAndRest(path);
    }

    /// <summary>Taps the button with this title on the open window.</summary>
    protected void Answer(string title)
    {
        var label = Host.Scenes.FindAll<Label>().Find(label => label.Text == title && label.Owner.GetInParents<Window>() is not null);
        Assert.True(label is not null, $"No window offers \"{title}\".");
        Tap(label!.Owner.GetInParents<Button>()!.Owner);
        Rest();
    }
}
