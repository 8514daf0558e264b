namespace Quarvel.Corvane.Interface;

/// <summary>Brings up what the game needs, and opens the menu, or the first lesson.</summary>
public sealed class BootSceneManager : Component
{
    public const string BootScene = RestartHandler.FirstScene;

    /// <summary>The last line is seen while the next scene is built in one go.</summary>
    const double DelayBeforeNextScene = 0.1;

    bool isLessonOffered;
    bool isLessonNext;

    public static void Make()
    {
        new SceneObject("Interface").Add(new BootInterfaceManager());
        new SceneObject(nameof(BootSceneManager)).Add(new BootSceneManager());
    }

    protected override void Started() => Run(BootUp());

    SceneStep[] Steps() =>
    [
        new("settings", TakeUpSettings),
        InitializeMobileServicesManager.Step,
        // A restart signs him in again: by then the server may have forgotten him.
        new("login", static done => SocialManager.Instance.Init(done)),
        SceneStep.EndOfFrame,
        new("first lesson", OfferLesson),
        SceneStep.EndOfFrame,
        // Whoever is offered the lesson need not wait.
        new("content in the background", static () => ContentDownloadManager.DownloadInBackground(AdornmentContent.ForceLoad))
        {
            When = () => isLessonOffered,
        },
        new("content", static done => ContentDownloadManager.HandleContentDependenciesDownload(done, AdornmentContent.ForceLoad))
        {
            Status = "... check Assets", When = () => !isLessonOffered,
        },
        new("adornments", AdornmentContent.ForceLoad),
        new("ships", BattleUnitIndex.ForceLoad),
        new("sounds", SoundManager.WaitForAudioSystem) { Status = "... start up audio" },
        new("consent", GoogleConsentManager.CheckAndShowConsentIfRequired) { Status = "... check consent and permissions" },
        new("tracking", static done => UserEventRequestTrackingAuthorization.HandleEvent(done)),
        new("permissions", UserEventAskForAndroidPermissions.HandleEvent),
        new("notifications", PushNotifications.Init),
        new("old statistics", Statistics.DownloadOldStatisticsIfAvailable)
        {
            Status = "... check for old statistics", When = () => !isLessonOffered,
        },
        new("open sea", UserEventSelectOceanOptionAsDefault.HandleAutoEvent),
        new("advertisements", static done => AdsManager.Instance.Init(() =>
        {
            AdsManager.PostBAASInitializedInit();
            done();
        })) { Status = "... initialize ads" },
    ];

    IEnumerator<Wait> BootUp()
    {
        PrepareRestart(RestartHandler.Instance);
        BootInterfaceManager.Instance?.ProgressIndicator.Active = true;
        yield return Wait.EndOfFrame;
        yield return Wait.EndOfFrame;
        yield return Wait.For(Run(SceneStep.Take(Steps())));
        BootInterfaceManager.SetProgressionStatusText("... starting");
        yield return Wait.Seconds(DelayBeforeNextScene);
        if (isLessonNext)
            Host.Current.Scenes.Load(GameSetup.GameScene);
        else
            BaseRotationHandler.LoadStartScene(Options.GameOptions.PrefersPortraitOrientation);
    }

    static void PrepareRestart(RestartHandler restart)
    {
        // Who has opened a game, or sits in the lobby, waits for others, perhaps behind another program. Or somebody waits for him.
        restart.IsBusy = static () => GameStateManager.IsAvailable || CorvaneNetworkManager.IsAvailable || PWFParentPanel.IsOpen
            || ChallengeNotices.AwaitsPlayer || EliminationMatchData.Current is { CanAbandonMatch: true };
        restart.Leaving = static () =>
        {
            AdsManager.Existing?.Reset();
            Invitation.Cancel();
            StartInterfaceManager.CoverScreen();
            MatchInterface.Existing?.ShowFaceplate(true);
            SocialManager.Existing?.Kill();
            GlobalChatManager.Forget();
            LobbyPlayers.Forget();
            CorvaneNetworkManager.Kill();
            Gifts.Reset();
        };
        // Not before: a match asks for its setup as long as it lives.
        restart.Left = GameSetup.Kill;
    }

    static void TakeUpSettings()
    {
        // After a restart it would be called twice.
        RemoteConfigManager.Applied -= TakeRequiredRank;
        RemoteConfigManager.Applied += TakeRequiredRank;
        RemoteConfigManager.Fetch();
        BaseRotationHandler.HandleFirstOrientation();
        _ = Profile.Instance;
        // They take their time beside the steps that follow.
        SoundManager.LoadAudioSystemAsync(null);
        FleetRepresentator.Prepare();
        ContentDownloadManager.AskAhead();
    }

    static void TakeRequiredRank() => BattleRatingMatchSettings.SetRequiredRank(RemoteConfigManager.BattleRatingMatchRequiredRank);

    void OfferLesson(Action done) => TutorialManager.HandleShowTutorial(
        () =>
        {
            isLessonOffered = isLessonNext = true;
            done();
        },
        isDeclined =>
        {
            isLessonOffered = isDeclined;
            done();
        },
        WelcomeWindow.ShowWindow);
}
