using Brinewake.Line;

namespace Quarvel.Corvane.Interface;

/// <summary>The scenes of the program by name.</summary>
public static class GameScenes
{
    /// <summary>Gives the game a server, where it signs the player in when it starts. Without one it asks nobody.</summary>
    public static CloudBackendManager Connect(IServerLine line)
    {
        NetworkerTypes.Online ??= static () => new OnlineNetworker();
        SocialManager.Existing?.Kill();
        SocialManager.Backend = () => new CloudBackendManager(line)
        {
            Answers = ServerAnswers.Make(), Kept = KeptDocuments.Make(), DescribeForLeaderboard = Profile.GetLeaderboardExtraData,
            FindStoredResults = static () => Leaderboard.StoredResultsId,
            HasMatchWaiting = static () => SavedRoomData.Current is not null,
            Introduce = static () => new Record
            {
                ["xp"] = Profile.Data.ExperiencePoints, ["os"] = System.Runtime.InteropServices.RuntimeInformation.OSDescription,
            },
        };
        return (CloudBackendManager)SocialManager.Instance.BaasManager;
    }

    /// <summary>Begins a run of the game.</summary>
    public static void Start()
    {
        BuiltInContent.Register(Host.Current.Assets);
        Register(Host.Current.Scenes);
        CursorManager.Show();
        _ = SavedDataWatch.Instance;
        AchievementsManager.Watch();
        UserName.Watch();
        CustomPortraits.Watch();
        CallToActionHelper.Watch();
        Profile.WatchMatches();
        EliminationMatchSettings.Watch();
        BracketNews.Watch();
        ChatClient.Watch();
        ExperienceMilestones.Received += NoteMilestone;
        BAASManager.On_PublicDataUploaded += AskForRewards;
        BAASManager.On_MatchCounted += static (_, _) => BAASManager.Existing?.After(0, AskForRewards); // once it is saved
        BAASManager.On_LoginFlowCompleted += BlueprintResults.TakeLeftBoosts;
        BAASManager.On_LoginFlowCompleted += LeftPurchases.Take;
        BAASManager.On_LoginFlowCompleted += Gifts.TakeLeft;
        BAASManager.On_LoginFlowCompleted += AskForRewards;
        BAASManager.On_LoginFlowCompleted += PushNotifications.HandlePushRegistration;
        PushNotifications.On_ReceivedRegistrationId += PushNotifications.HandlePushRegistration;
        BackendRTTManager.OnChallengeReceived += PushNotifications.HandleChallengeInvitationWhileAppIsActiveAndInForeground;
        DailyGiftsWindow.OpenEvent = StartInterfaceManager.OpenPanel<BattleRatedGamePanel>;
        DailyBattlesSettings.Window = DailyBattlesWindow.ShowWindow;
        DesktopGamesManager.On_OpenAchievements += AchievementsWindow.ShowWindow;
        AdsManager.Advertiser ??= static () => new FilmAdvertiser();
        AdMediationManager.CoverChanged += TellOthers;
        Profile.On_ProfileDisplayNameChanged += AdsManager.OnDisplayNameChanged;
        Profile.On_AdsRemovalChanged += AdsManager.OnAdsRemovalChanged;
        // The login, which begins at once, has its first events.
        MobileServicesManager.Init();
        BAASManager.On_LoginFlowCompleted += static () => Tracker.Instance.InitWithCustomUserId(BAASManager.Instance.Account.BaasId);
        SocialManager.Instance.Init(null);
        Host.Current.Scenes.Load(BootSceneManager.BootScene);
    }

    /// <summary>Whoever watches a film answers nobody.</summary>
    static void TellOthers(bool isWatching)
    {
        if (isWatching)
            UserOnlineStatus.SetOnlineStatus(UserOnlineStatus.WatchingAds);
        else
            UserOnlineStatus.SetCachedOnlineStatusAfterWatchingAds();
    }

    /// <summary>Money belongs to the account that has asked for it.</summary>
    static void NoteMilestone(RewardExperienceMilestoneData reward)
    {
        if (reward.Adornment is null)
            Presents.NoteTold(PresentKind.Milestone, reward.ToDictionary());
        else
            Presents.Note(PresentKind.Milestone, reward.ToDictionary());
    }

    /// <summary>The server pays for experience of which it has heard. Nobody is told of money in the middle of a match.</summary>
    static void AskForRewards()
    {
        if (GameStateManager.IsAvailable)
            return;
        ExperienceMilestones.HandleOfflineRewardCurrency();
        if (!TutorialManager.IsTutorialRunning)
            UserEventPendingRewards.HandleEvent();
    }

    public static void Register(Scenes scenes)
    {
        CallToActionNavigator.Leads = static invitation => ModeStart.Of(invitation).IsWithinReach;
        scenes.Register(BootSceneManager.BootScene, BootSceneManager.Make);
        scenes.Register(BaseRotationHandler.StartScene, static () =>
        {
            new SceneObject("Interface").Add(new StartInterfaceManager());
            new SceneObject(nameof(StartSceneManager)).Add(new StartSceneManager());
        });
        scenes.Register(GameSetup.GameScene, GameSceneManager.Make);
    }
}
