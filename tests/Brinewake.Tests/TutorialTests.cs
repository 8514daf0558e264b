/*
 * Plays the guided first battle through the program's own screens and checks who is asked to take
 * it, what it lets the player do and what it leaves behind. The constructor keeps the player's
 * part as a list, from which the tests take as much as they need: the answer to the question,
 * three steps that place and turn a ship and begin the battle, then three shots. Begin starts the
 * program and checks whether the question comes; after RestartProcess it shows what the stored
 * state has decided. WaitForStep and WaitForMenu let frames run until the next touch can be taken.
 */
using System.Numerics;
using Quarvel.Corvane;
using Quarvel.Corvane.Interface;
using Quarvel.Corvane.Networking;

namespace Brinewake.Tests;

/// <summary>The first battle of somebody who has never played.</summary>
public sealed class TutorialTests : RoadTest
{
    const string StageKey = "storedTutorialStage";

    /// <summary>What the player does, one thing after another.</summary>
    readonly Action[] steps;

    public TutorialTests()
    {
        // Each entry looks up its ship or tile only when it is called, because neither exists
        // before the program runs. Entries that wait for a step fail if the lesson is not there,
        // so they must be called in this order.
        steps =
        [
            () => Answer("Yes"),
            () => Drag(PlaceOf(WaitForStep(1).Ship!), At(Own, 5, 4)),
            () => TapAt(PlaceOf(WaitForStep(2).Ship!)),
            () => Tap("START BATTLE"),
            () => Shoot(WaitForStep(3).Tile!),
            () => Shoot(WaitForStep(4).Tile!),
            () =>
            {
                Shoot(WaitForStep(5).Tile!);
                // The lesson goes on by itself after the last shot, so this entry is over only
                // when the window that needs an answer stands there.
                StepUntil(static () => WindowManager.WindowIsVisible, 10, "somebody speaks about the sunk ship");
            },
        ];
    }

    static Grid Own => Player.MyPlayer!.Grid;

    [Theory]
    [InlineData(1280, 720)]
    [InlineData(540, 960)]
    public void A_newcomer_drags_turns_misses_hits_and_sinks_and_nothing_else(int width, int height)
    {
        Host.Screen.Resize(width, height);
        NetworkerTypes.Online = static () => new OnlineNetworker();
        Begin(isAsked: true);
        steps[0]();
        WaitForStep(1);
        // Holds all ships but the first, which is the one the lesson moves. The list is made at
        // once: a lazy query would be read only after the drags and would compare the fleet with
        // itself.
        var others = Own.GetFleetSetup().ListUnits.Skip(1).Select(Json.Write).ToList();
        Drag(At(Own, 3, 8), At(Own, 8, 4));
        // Among the others it is not in open water.
        Drag(PlaceOf(WaitForStep(1).Ship!), At(Own, 1, 7));
        // This entry waits for step 1 again, so it also proves that the two wrong drags have not
        // moved the lesson on.
        steps[1]();
        steps[2]();
        Step(seconds: 0.5);
        Assert.Equal(others, Own.GetFleetSetup().ListUnits.Skip(1).Select(Json.Write));
        Assert.True(IsAbove("Speech/Steps", "START BATTLE"), "The button covers what is said.");
        steps[3]();
        WaitForStep(3);
        // Only the upright screen, 540 by 960, is held to this; at 1280 by 720 the first half is
        // already true.
        Assert.True(width > height || IsAbove("Ships afloat", "Speech/Words"), "What is said covers the ships afloat.");
        // Not even the first shot is free.
        TapAt(At(Enemy.Grid, 5, 4));
        Step(seconds: 1);
        Assert.All(Enemy.Grid.Tiles, static tile => Assert.True(tile.IsPlain()));
        foreach (var step in steps.Skip(4))
            step();
        Assert.Equal(UnitType.PatrolBoat, Assert.Single(Enemy.ListUnits, static ship => ship.IsDestroyedShip).UnitType);
        Answer("Continue");
        // Waits for either screen, so that a wrong one is named by the check below instead of
        // ending in a timeout.
        StepUntil(static () => Panel.CurrentPanel is MainNavigationSnapPanel or InputProfileDataScreen, 15, "a screen shows");
        Assert.IsType<InputProfileDataScreen>(Panel.CurrentPanel);
        WaitForMenu();
        // The lesson must leave no match to go on with and must not count as a game played.
        Assert.Equal((false, 0), (GSMSinglePlayer.HasSnapshot(), Profile.Instance.Statistics.GamesTotal));
        Assert.Equal(ModeStart.Of(GameType.SinglePlayer).View, MainNavigationSnapPanel.SelectedMainSnapPanelId);
        RestartProcess();
        Begin(isAsked: false);
    }

    /// <summary>Whoever has not come to the end is asked again, and may say no.</summary>
    [Fact]
    public void Killed_at_any_step_it_keeps_nobody()
    {
        // Runs from no step up to all seven. Each Begin in the loop expects the question, so every
        // run with fewer than seven steps must leave it open for the next.
        for (var taken = 0; taken <= steps.Length; taken++)
        {
            Begin(isAsked: true);
            foreach (var step in steps.Take(taken))
                step();
            Step(seconds: 1);
            RestartProcess();
        }
        // The last one had sunk the boat, and only had to go on to the menu.
        Begin(isAsked: false);
        RestartProcess();
        Begin(isAsked: false);
        StartMatch(RuleType.Streak);
        Assert.IsNotType<TutorialEnemy>(Enemy.PlayerData);
    }

    [Theory]
    [InlineData(TutorialStage.WelcomeScreen, DisplaySettings.Low)]
    [InlineData(TutorialStage.ForceThirdShotIsHit, DisplaySettings.High)]
    [InlineData(TutorialStage.WaitForFinishGame, DisplaySettings.High)]
    [InlineData(TutorialStage.ShowEditProfile, DisplaySettings.Low)]
    [InlineData((TutorialStage)99, DisplaySettings.High)]
    public void A_stage_that_leads_nowhere_ends_with_the_next_menu(TutorialStage stored, DisplaySettings settings)
    {
        UserFlags.HasSeenTutorial = true;
        PlayerPrefsWrapper.SetInt(StageKey, (int)stored);
        Options.GameOptions.DisplaySettings = settings;
        Begin(isAsked: false);
        // The stored stage must be gone as well as the lesson, or it would be read again at the
        // next start.
        Assert.Equal((false, false), (TutorialManager.IsTutorialRunning, PlayerPrefsWrapper.HasKey(StageKey)));
    }

    [Fact]
    public void Who_says_no_is_not_asked_again()
    {
        Begin(isAsked: true);
        // Closing the question has to count as a no, just like the answer itself.
        Press(Key.Escape);
        WaitForMenu();
        // His first login comes later.
        TutorialManager.OnNewUser();
        RestartHandler.RestartApplication();
        Step(seconds: 1);
        WaitForMenu();
        RestartProcess();
        Begin(isAsked: false);
    }

    [Fact]
    public void Who_said_no_finds_the_lesson_in_the_help()
    {
        Begin(isAsked: true);
        Answer("No");
        // A profile screen that shows up here is answered on the way. After the lesson the test
        // waits for the menu panel itself, because WaitForMenu would tap such a screen away
        // unnoticed.
        WaitForMenu();
        InstructionsWindow.ShowWindow(InstructionsPageType.TutorialTutorial);
        Answer("Play the lesson");
        // The help has already started the lesson, so the answer to the question is left out.
        foreach (var step in steps.Skip(1))
            step();
        Answer("Continue");
        // He has said who he is when he came.
        WaitFor<MainNavigationSnapPanel>();
    }

    [Fact]
    public void Who_has_not_answered_is_asked_again_though_the_server_calls_him_new_only_once()
    {
        UserFlags.HasSeenTutorial = true; // so that only the server asks
        _ = TutorialManager.Instance;
        TutorialManager.ArmTutorial();
        // Armed once before the loop, the question must survive three starts at which nobody
        // answers it.
        for (var start = 0; start < 3; start++)
        {
            Begin(isAsked: true);
            RestartProcess();
        }
    }

    /// <summary>The server decides whether there is a way out in the middle.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_lesson_can_be_left_where_the_server_allows_it(bool isAllowed)
    {
        Begin(isAsked: true);
        RemoteConfigManager.TutorialIsSkippable = isAllowed;
        // The first four entries lead up to the start of the battle, so Escape is pressed while
        // the lesson waits for the first shot.
        foreach (var step in steps.Take(4))
            step();
        WaitForStep(3);
        Press(Key.Escape);
        Step(seconds: 0.5);
        Assert.Equal(isAllowed, WindowManager.WindowIsVisible);
        if (!isAllowed)
            return;
        Answer("Leave it");
        WaitForMenu();
        RestartProcess();
        Begin(isAsked: false);
    }

    [Fact]
    public void A_match_that_waits_for_its_player_is_still_there_after_the_lesson()
    {
        StartProgram();
        StartMatch(RuleType.Streak);
        Shoot(TilesOf(Enemy, withShip: true)[0]);
        Shoot(TilesOf(Enemy, withShip: false)[0]);
        RestartProcess();
        // Taken after the restart and before the lesson, so that it holds what a later start would
        // find. The four values are compared one by one with those after the lesson.
        var kept = Stored();
        _ = TutorialManager.Instance;
        TutorialManager.ArmTutorial();
        Begin(isAsked: true);
        foreach (var step in steps)
            step();
        Answer("Continue");
        WaitForMenu();
        Assert.Equal(kept, Stored());
        Tap("SINGLE PLAYER");
        WaitForTurn();
        Assert.Equal(2, GameStateManager.Instance.Turn);

        static string[] Stored() =>
            [.. new[] { "sngl_snpsht", "sngl_shot", "runningGameStats", "curFleetSetup_standard" }.Select(static key => PlayerPrefsWrapper.GetString(key))];
    }

    /// <summary>Starts the program as a player does, who is asked or stands in the menu.</summary>
    void Begin(bool isAsked)
    {
        _ = TutorialManager.Instance;
        GameScenes.Start();
        // The window must also be unlocked, or the answer that follows would come too early to be
        // taken.
        if (isAsked)
            StepUntil(static () => WindowManager.CurrentWindow is WelcomeWindow { InterfaceLock: false }, 15, "the question shows");
        else
            WaitForMenu();
    }

    /// <summary>Whoever has come through the lesson says first who he is.</summary>
    void WaitForMenu()
    {
        StepUntil(
            static () => Panel.CurrentPanel is MainNavigationSnapPanel or MainNavigationPanel or InputProfileDataScreen
                && !Panel.TransitionPlaying, 15, "a screen shows");
        // The screen may still change after it first shows, so a second passes before it is
        // decided whether the profile has to be confirmed. Without a profile screen the next wait
        // is over at once.
        Step(seconds: 1);
        if (Panel.CurrentPanel is InputProfileDataScreen)
            Tap("Continue");
        StepUntil(static () => Panel.CurrentPanel is MainNavigationSnapPanel or MainNavigationPanel && !Panel.TransitionPlaying, 15, "the menu shows");
        Step(seconds: 1);
    }

    TutorialStep WaitForStep(int number)
    {
        // Wants exactly this number: while no lesson runs there is no step and the wait goes on,
        // and a lesson that has already gone past it runs into the limit of 60 seconds.
        StepUntil(() => TutorialManager.Step?.Number == number, 60, $"step {number} comes");
        Step(seconds: 1);
        return TutorialManager.Step!;
    }

    bool IsAbove(string upper, string lower)
    {
        var (above, below) = (Find(upper).Element!, Find(lower).Element!);
        // The two elements measure in their own coordinates, so the lower edge of the upper one
        // goes by way of the screen into those of the other. Y grows upwards: with a top at 40, an
        // edge at 42 or 40 is above and one at 38 is not.
        return below.ToLocal(above.ToScreen(above.Area.Min)).Y >= below.Area.Top;
    }

    static Vector2 At(Grid board, int column, int row) => PlaceOf(board.GetTile(column, row)!);

    static Vector2 PlaceOf(Component onBoard)
    {
        // The camera of the player's own grid serves for the enemy's tiles too. It is asked anew
        // at each call, so the place fits the present screen size and view.
        var at = Player.MyPlayer!.Grid.ActiveGridCam!.WorldToScreen(onBoard.Pose.WorldPosition);
        return new Vector2(at.X, at.Y);
    }
}
