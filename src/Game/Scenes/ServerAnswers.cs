namespace Quarvel.Corvane.Interface;

/// <summary>Where everything goes that the server tells. The order is settled, since some rows need what an earlier one has set.</summary>
public static partial class ServerAnswers
{
    const string Identities = "identities";
    static AccountInfo Account => BAASManager.Instance.Account;

    public static AnswerTables Make()
    {
        var (standing, properties) = (new PlayerStanding(Statistics(), Attributes(), Currencies()), GlobalProperties());
        return new AnswerTables
        {
            Standing = standing,
            Earnings = Earnings(),
            Matches = Matches(),
            Forgetting = Forgetting(),
            Login = new AnswerTable
            {
                { "profileId", static id => Account.BaasId = id as string },
                { "clientIp", static address => Account.ClientIp = address as string },
                { "playerIsBanned", static isBanned => Account.PlayerIsBanned = QVHelper.SafeIntCast(isBanned) },
                static told => UserEventChristmasBonus.SetEvent(QVHelper.SafeIntCast(told.GetValueOrDefault("christmasBonus"))),
                static told => UserEventGiftCodes.GiftCodesAvailable = told.ContainsKey("giftCodeIsAvailable"),
                static told => Gifts.SetReceivedGifts(
                    told.GetValueOrDefault("gifts") is { } gifts ? Json.AsList(gifts).ConvertAll(static gift => Forms.Read<Gift>(Json.AsRecord(gift))) : []),
                { "nextGoldOfferDecorationListReset", static time => DailyRewardedVideoButton.SetNextReset(QVHelper.SafeLongCast(time)) },
                { "DailyGifts", TakeGifts },
                { "offEventLbId", static id => Leaderboard.BattleRatedMatchWeeklyOffEventLeaderboardId = id as string },
                { "emailAddress", static address => Account.Email = address as string },
                { "pictureUrl", static address => Account.PictureURL = address as string },
                { "playerName", static name => Account.DisplayName = name as string },
                { "countryCode", TakeCountry },
                { "abTestingId", static id => Account.AbTestingId = QVHelper.SafeIntCast(id) },
                { "abTestingId", static _ => Tracker.Instance.SetTestGroup(ABTesting.ABTestGroup switch
                {
                    ABTestingGroup.GroupA => "A",
                    ABTestingGroup.GroupB => "B",
                    _ => "NONE",
                }) },
                { "downloadUrl", static address => QVProjectSettings.DownloadLink = address as string ?? "" },
                { "updateWarning", static warning => UserEventUpdateWarning.SetWarning(warning as Record) },
                { "news", static news => News.SetOnlineNews(Json.AsList(news)) },
                { "friendIds", static ids => FriendsList.SetIds(Json.AsList(ids).Select(QVHelper.SafeStringCast).OfType<string>()) },
                { "constants", TakeFirstVersionKey },
                { "newUser", static _ => News.AutoNews.CreateWelcomeNews() },
                { "newUser", static _ => Tracker.Instance.OnIsNewUser() },
                { "newUser", static _ => TakeFirstVersion() },
                { "newUser", static _ => FoundBlueprints.TellExperience(Profile.Data.ExperiencePoints) },
                { "newUser", static _ => TutorialManager.OnNewUser() },
                { "christmas", static _ => UserEventChristmasPresent.SetEvent() },
                { "honorRule", static rule => Honor.Rule = Forms.Read<HonorRule>(Json.AsRecord(rule)) },
                standing.ReadStatistics,
                ReadIdentities,
                standing.ReadBalances,
                standing.ReadAttributes,
                { "lbInfo", TakeCompetitions },
                BattleRatingMatchSettings.OnProcessBackendResponse,
                { "constants", ConstantsOfServer().Read },
            },
            GeneralParameters = new AnswerTable
            {
                { "globalProperties", values => properties.ReadInner(values, "value") },
                { "christmasBonus", static percent => UserEventChristmasBonus.SetEvent(QVHelper.SafeIntCast(percent)) },
                { "offeredDecoration", static offer => DecorationOffer.ProcessDecorationOffer(Json.AsRecord(offer)) },
                { "offeredDecoration", static _ => PushNotifications.SetDecorationOfferCycleNotification(DecorationOffer.NextCycle) },
                static _ => PushNotifications.SetBattleRatedEventNotifications(),
                ReadIdentities,
                standing.ReadStatistics,
                Leaderboard.TakeDivisions,
                Leaderboard.ProcessResults,
                standing.ReadBalances,
                { "serverAssetVersion", static version => DownloadSoundResourcesManager.ServerAssetVersion = QVHelper.SafeIntCast(version) },
            },
        };

        void ReadIdentities(Record told)
        {
            if (told.TryGetValue(Identities, out var identities) && standing.Renews(told, Identities))
                TakeIdentities(identities);
        }
    }

    static AnswerTable Statistics() => new()
    {
        DecorationToAdornments.ConvertDecorationTiersToAdornments,
        DecorationToAdornments.AwardReachedTiers,
        // "dataVersion" is no row: a device has a version when it has taken the data up, not when it hears of it.
        { "profLock", static value => BAASManager.OverrideProfileData |= QVHelper.SafeIntCast(value) > 0 },
        { "disableChat", static value => ChatClient.ChatIsDisabled = QVHelper.SafeIntCast(value) > 0 },
        { "animatedEmojis", static value => ChatView.IsAnimatedEmojisUnlocked = QVHelper.SafeBoolCast(value) },
        { "userRole", static value => Profile.UserRole = QVHelper.SafeIntCast(value) },
        { "rankedQMGames", static value => QuickMatchSettings.CurrentRankedQMGames = QVHelper.SafeIntCast(value) },
        { "qualifyingQMGames", static value => QuickMatchSettings.CurrentQualificationQMGames = QVHelper.SafeIntCast(value) },
        Honor.ImportData,
        UserEventPendingRewards.ImportFromStatistics,
        UserName.ProcessStatistics,
        CustomPortraits.ProcessStatistics,
        static told => Profile.Instance.Statistics.ImportBaasStatistics(told),
        static told => Profile.Instance.Statistics.ImportV20RelatedStatistics(told),
        { "battleRating", static value => BattleRatingMatchSettings.BattleRating = QVHelper.SafeIntCast(value) },
        { "weeklyBattleRatedGamesPlayed", static games => BattleRatingMatchSettings.CurrentWeeklyBattleRatedGames = QVHelper.SafeIntCast(games) },
        static _ => AttributionManager.OnBackendStatisticsProcessed(),
    };

    static AnswerTable Currencies() => new()
    {
        { CurrencyId.SuperBoosters, static balance => BlueprintBoost.SetCounts(BlueprintBoost.CountAdsBoost, QVHelper.SafeIntCast(balance)) },
        { CurrencyId.Boosters, static balance => BlueprintBoost.SetCounts(QVHelper.SafeIntCast(balance), BlueprintBoost.CountIAPBoost) },
        { CurrencyId.FreeBlueprints, static balance => FreeBlueprintCurrency.Set(QVHelper.SafeIntCast(balance)) },
        { CurrencyId.Gold, static balance => GoldCurrency.Set(QVHelper.SafeIntCast(balance)) },
        { CurrencyId.BattleRatedGameTickets, static balance => BattleRatedGameTicketCurrency.Set(QVHelper.SafeIntCast(balance)) },
        { CurrencyId.EventCoins, static balance => EventCoinCurrency.Set(QVHelper.SafeIntCast(balance)) },
    };

    static void ForgetBalances()
    {
        BlueprintBoost.SetCounts(0, 0);
        FreeBlueprintCurrency.Set(0);
        GoldCurrency.Set(0);
        BattleRatedGameTicketCurrency.Set(0);
        EventCoinCurrency.Set(0);
    }

    static AnswerTable Earnings() => new()
    {
        UserEventPendingRewards.TakeClaim,
        { "gift", TakeOpened },
        { "remainingTimeDailyGold", static minutes => DailyRewardedVideoButton.SetNextDate(QVHelper.SafeIntCast(minutes)) },
        { "noMoreBoosters", static isOver => RewardedVideoReward.AreBoostersOver = QVHelper.SafeBoolCast(isOver) },
    };

    static AnswerTable Matches() => new()
    {
        { "isQualified", static _ => UserEventQualificationGames.HandleEventShowQualificationDoneWindow() },
        { "DailyGifts", TakeGifts },
        { "lbRetval", static told => Leaderboard.UpdateLeaderboardVersions(Json.AsRecord(told)) },
        // Whether the player has left his last match, the server alone knows: both lines may have fallen together.
        { "resetStreak", static _ => Profile.ResetQuickMatchRunningStreak() },
        { "resetRunningStreak", static _ => Profile.ResetBattleRatedMatchRunningStreak() },
        { "MustBeSanctioned", static _ => BattleRatingMatchSettings.TakeSanction() },
        { "lbInfo", TakeCompetitions },
        EliminationMatchSettings.OnProcessFinishedGameResponse,
        { "qmWeeklyRank", static rank => Profile.Instance.WeeklyQuickMatchRank = QVHelper.SafeIntCast(rank) },
        BattleRatingMatchSettings.OnProcessBackendResponse,
    };

    static void DisableReminders()
    {
        Options.GameOptions.EnableLocalNotifcations = false;
        PushNotifications.CancelAllNotifications();
    }

    static void TakeGifts(object? told)
    {
        if (told is Record gifts)
            DailyGifts.ProcessDailyGifts(gifts);
    }

    static void TakeCompetitions(object? told)
    {
        Tournament.ProcessTournamentInfo(Json.AsRecord(told));
        PushNotifications.RemindOfRankings();
        RunningWeeklyQuickMatchSettings.Instance.OnWeeklyQuickMatchDataReceived(Tournament.TournamentInfoQuickmatchWeekly);
    }

    /// <summary>Before it is needed: a new player's old save is read in the same answer.</summary>
    static void TakeFirstVersionKey(object? constants) =>
        Constants.FirstVersionKey = Json.AsRecord(constants).GetValueOrDefault("FirstVersionKey") as string ?? Constants.FirstVersionKey;

    static void TakeFirstVersion()
    {
        if (StatsImport.HandleStatsImport(Profile.Instance))
            UserEventVersion1SaveGameImported.RaiseEvent_SaveGameFromFirstVersionImported();
    }

    /// <summary>The game itself gives an emblem; the rest has come with the balances.</summary>
    static void TakeOpened(object? gift)
    {
        var opened = Json.AsRecord(gift);
        if (Forms.Read<Gift>(opened).Emblem is { } id)
            EmblemPresent.Book(id, () => Presents.NoteOpened(opened));
        else
            Presents.NoteOpened(opened);
    }

    static AnswerTable Attributes() => new()
    {
        QVZipper.ProcessAttributes,
        Corvane.Statistics.ProcessAttributes,
        { LeaderboardId.DivisionAttribute, static id => Leaderboard.BattleRatedMatchWeeklyDivisionLeaderboardId = id as string },
        TakeAdvertisements,
        { "UNLOCK_LOBBYCHAT", static _ => UserFlags.IsLobbyChatGiven = true },
        { "FORCEPUSHREGISTRATION", static _ => PushNotifications.ForceServerRegistration() },
        { "DISABLENOTIFICATIONS", static _ => DisableReminders() },
        { "FORCETUTORIAL", static _ => TutorialManager.ArmTutorial() },
        { "FAKECHAT", static _ => ChatClient.ChatIsFakeChat = true },
        EliminationMatchSettings.OnProcessAttributes,
        { "FORCEREPLAY", static _ => Replay.UploadReplay = true },
        { "ALLOWHIDEFLEETSETUP", static _ => Options.GameOptions.AllowHideFleetSetup = true },
        { "FORCEQMSTREAK", static value => Profile.SetQuickMatchRunningStreak(QVHelper.SafeIntCast(value)) },
        { "FORCEBRMSTREAK", static value => Profile.SetBattleRatedMatchRunningStreak(QVHelper.SafeIntCast(value)) },
        { "FORCEQMHARDAI", static _ => Profile.IsForceQMHardAI = true },
        { "FORCEQMEASYAI", static _ => Profile.IsForceQMEasyAI = !Profile.IsForceQMHardAI },
        UserName.ProcessAttributes,
        { AchievementsManager.DeletionKey, static _ => AchievementsManager.DeleteUnlocked() },
        { "FORCEQMMAXROUNDLENGTH", static value => Profile.OverrideQMMaxRoundLength = QVHelper.SafeIntCast(value) },
    };

    static Action[] Forgetting() =>
    [
        MessageServiceManager.Forget,
        BackendRTTManager.Forget,
        static () => AdsManager.Existing?.CancelRewardedVideo(),
        static () => UserFlags.IsForceAdsRemoved = UserFlags.IsForceAds = false,
        ForgetBalances,
        Honor.Forget,
        static () => UserEventGiftCodes.GiftCodesAvailable = false,
        Gifts.Reset,
        UserEventPendingRewards.ForgetAccount,
        PushNotifications.ForceServerRegistration,
        CustomPortraits.Forget,
        static () => (UserName.CountTokenUserNameChange, UserName.IsForceNameChange) = (0, false),
        static () => ChatClient.ChatIsDisabled = ChatClient.ChatIsFakeChat = ChatView.IsAnimatedEmojisUnlocked = false,
        GlobalChatManager.Forget,
        FriendsList.Forget, // the login brings those of the next account
        LobbyPlayers.Forget,
        PWFLobbyPanel.Forget,
        EliminationMatchLobbyPanel.Forget,
        EliminationMatchSettings.Forget,
        static () => Profile.UserRole = 0,
        static () => UserFlags.IsLobbyChatGiven = false,
        static () => Corvane.Statistics.ServerHasOldStatistics = false,
        static () => Profile.Instance.Statistics.ForgetBaasStatistics(),
        static () => Profile.OverrideQMMaxRoundLength = -1,
        static () => Profile.IsForceQMHardAI = Profile.IsForceQMEasyAI = false,
        static () => (QuickMatchSettings.CurrentRankedQMGames, QuickMatchSettings.CurrentQualificationQMGames) = (0, 0),
        static () => Profile.Instance.WeeklyQuickMatchRank = -1,
        static () => (BattleRatingMatchSettings.BattleRating, BattleRatingMatchSettings.CurrentWeeklyBattleRatedGames) = (-1, 0),
        static () => Leaderboard.BattleRatedMatchWeeklyDivisionLeaderboardId = Leaderboard.BattleRatedMatchWeeklyOffEventLeaderboardId = null,
        BattleRatingMatchSettings.ForgetNotices,
        static () => Replay.UploadReplay = Options.GameOptions.AllowHideFleetSetup = false,
    ];

    /// <summary>The first of them holds.</summary>
    static void TakeAdvertisements(Record told)
    {
        if (told.ContainsKey("NOADSDEBUG"))
            UserFlags.IsForceAdsRemoved = true;
        else if (told.TryGetValue("NOADS", out var value))
        {
            var kind = QVHelper.SafeIntCast(value);
            if (kind != 1)
                Options.GameOptions.EnableRewardedVideo = kind < 1;
            UserFlags.HasAdsRemoved = kind > 0;
            if (kind > 0)
                UserFlags.AdsRemovedOwnType = DurableOwnType.Gifted;
        }
        else if (told.ContainsKey("FORCEADS"))
            UserFlags.IsForceAds = true;
    }

    static void TakeCountry(object? value)
    {
        if (value is not string { Length: > 0 } code)
            return;
        if (!Profile.Data.HasCountryCode)
            Profile.SetCountryFlag(code);
        Account.CountryCode = code;
    }

    static void TakeIdentities(object? value)
    {
        Account.Identities = Json.AsRecord(value)
            .Where(static entry => Enum.TryParse<IdentityKind>(entry.Key, out _) && entry.Value is string)
            .ToDictionary(static entry => Enum.Parse<IdentityKind>(entry.Key), static entry => (string)entry.Value!);
        if (AppleLoginManager.HasStoredCredentials && !Account.Identities.ContainsKey(IdentityKind.Apple))
            AppleLoginManager.EraseCredentials(); // unlinked on another device
    }
}
