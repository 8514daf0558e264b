namespace Quarvel.Corvane;

public sealed partial class TutorialManager
{
    /// <summary>
    /// Offers the lesson to a newcomer, and prepares its match if he wants it. Who is not asked, or says no, goes on; the answer tells whether
    /// he was asked.
    /// </summary>
    /// <param name="ask">Shows the question, and runs the first action for a yes, the second for a no.</param>
    public static void HandleShowTutorial(Action onShowTutorial, Action<bool> onSkipTutorial, Action<Action, Action> ask)
    {
        if (Existing is { } lesson)
            lesson.Offer(onShowTutorial, onSkipTutorial, ask);
        else
            onSkipTutorial(false);
    }

    /// <summary>Begins the lesson for whoever asks for it, whatever he has answered before.</summary>
    public static void BeginLesson()
    {
        Instance.InitTutorial();
        Host.Current.Scenes.Load(GameSetup.GameScene);
    }

    /// <summary>Asks whoever wants to leave the match before its end.</summary>
    public static void ShowSkipTutorialWindow()
    {
        TextWindow.ShowWindow(
            Texts.Of("Windows/hl_skipTutorial"), Texts.Of("Windows/desc_skipTutorial"),
            [new(Texts.Of("Windows/Cancel"), isClose: true), new(Texts.Of("Windows/skip"), ProceedSkipTutorial)], instantShow: true);
    }

    public static void ProceedSkipTutorial()
    {
        Existing?.Decline();
        GameSetup.LoadStartScene();
    }

    /// <summary>The menu is reached, and with it the end of the lesson. Whoever has played since hears of the other modes.</summary>
    public static void OnEnterStartScene()
    {
        if (Existing is { isRunning: true } lesson)
            lesson.Finish();
        else if (IsMenuExplained && Tell(Hint.Modes, "swipe left or right to change the game mode"))
            ModesExplained?.Invoke();
        Existing?.isDeclined = false;
    }

    /// <summary>Behind the match a newcomer is asked who he is, and which voice he wants.</summary>
    public static void OnAskedForName() => TrackRunning(12, "InputProfileData");
    public static void OnVoiceOffered() => TrackRunning(11, "HandleVoiceOverAvailableWindow");

    void Offer(Action onShowTutorial, Action<bool> onSkipTutorial, Action<Action, Action> ask)
    {
        // A restart may have ended the match in its middle.
        if (!isArmed)
            InitManager();
        if (isRunning || !(isArmed || IsFirstStart) || Options.IsLowDisplaySettings)
        {
            // What only waits for the menu ends there.
            if (!isRunning)
                End(TutorialStage.None);
            onSkipTutorial(false);
            return;
        }
        if (RemoteConfigManager.HideStartTutorialWindow)
        {
            Begin();
            return;
        }
        // Whoever closes the program instead of answering is asked again. The server calls him new only once.
        stage = TutorialStage.WelcomeScreen;
        SaveCurrentStage();
        ask(
            () =>
            {
                Tracker.Instance.OnTutorialShow(true);
                Begin();
            },
            Skip);

        void Begin()
        {
            Track(1, "StartTutorial");
            InitTutorial();
            onShowTutorial();
        }

        void Skip()
        {
            Tracker.Instance.OnTutorialShow(false);
            Decline();
            onSkipTutorial(true);
        }
    }

    /// <summary>Without a server nobody else knows who is new.</summary>
    static bool IsFirstStart =>
        !BAASManager.IsAvailable && !UserFlags.HasSeenTutorial && Profile.Instance.Statistics.GamesTotal == 0 && !GSMSinglePlayer.HasSnapshot();

    void InitTutorial()
    {
        UserEventSelectOceanOptionAsDefault.HandleAutoEvent();
        GameSetup.Kill();
        var setup = GameSetup.Create();
        // The player's own choices come back with the end of the match.
        setup.SetRuleSetExtensionKeepDistanceOverride(Profile.Instance.CurrentRuleSetExtensionKeepDistanceEnabled);
        setup.RuleSetExtensionKeepDistance = RSExtensionKeepDistance.IsEnabled = false;
        (setup.GameType, setup.RuleType, setup.FleetSetupType, setup.Difficulty) =
            (GameType.SinglePlayer, RuleType.Streak, FleetSetupType.Standard, Difficulty.Easy);
        var fleet = FleetSetup.StandardDefault();
        Profile.InjectCustomization(fleet);
        fleet.ListUnits.ForEach(static unit => unit["sc_pj"] = UserEventSelectOceanOptionAsDefault.StartPaint);
        setup.Player1Data = Profile.GetPlayerData();
        setup.Player1Data.FleetSetup = fleet;
        setup.Player2Data = new TutorialEnemy();
        (stage, isArmed, isRunning) = (TutorialStage.WelcomeScreen, false, true);
        SaveCurrentStage();
    }

    /// <summary>Who says no is not asked again, and neither is who has come to the end.</summary>
    void Decline()
    {
        End(TutorialStage.None);
        isDeclined = true;
        UserEventTutorialFlow.SetFlowHandled();
    }

    void Finish()
    {
        End(TutorialStage.TutorialFinished);
        Track(100, "TutorialFinished");
        UserEventTutorialFlow.SetFlowHandled();
    }

    /// <summary>Whoever chooses a match of his own has left the lesson behind.</summary>
    void OnOtherMatchStarting(GameSetup setup)
    {
        if (isRunning)
            Finish();
    }

    static void TrackRunning(int number, string title)
    {
        if (IsTutorialRunning)
            Track(number, title);
    }

    static void Track(int number, string title) => Tracker.Instance.OnTutorialStep($"TS2_{number}_{title}");
}
