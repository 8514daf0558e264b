namespace Quarvel.Corvane.Interface;

/// <summary>
/// What the server keeps of the player. To keep something new, add a row: its key, how it is written, how what comes is taken up, and what
/// of it adds up when he has played on two devices. What another account must not inherit is forgotten in <see cref="ForgetPlayer"/>.
/// </summary>
public static class KeptDocuments
{
    public static KeptData Make() => new(Name(), Public(), Private(), PaintJobs(), Opponents(), BlockList())
    {
        ForgetPlayer = ForgetPlayer,
        GoOnUnder = Presents.Inherit,
        MayChange = static () => !GameStateManager.IsAvailable && !SceneStep.IsPlayerAsked,
        PartsOf = StoredParts(),
    };

    /// <summary>Which part, or which member of one, each stored document holds.</summary>
    static Dictionary<string, string[]> StoredParts()
    {
        var parts = new Dictionary<string, string[]>
        {
            ["blueprints"] = ["bprints"], ["medals"] = ["profile_pub/medals"], ["actAvatar"] = ["profile_pub/p_at"],
            [Statistics.GetVersionKey(StatisticsVersion.Version21)] = ["stats1", "stats2"], ["dailyBattlesData"] = ["dailybattles"],
            ["claimedGifts"] = ["clgifts"], ["emblems"] = ["emblems"], ["frames"] = ["frames"], ["outerFrames"] = ["outerframes"],
            ["nameplates"] = ["nameplates"], ["awardedTitles"] = ["awardedtitles"], ["hitMarkers"] = ["hitmarkers"],
            ["playerPlateEffects"] = ["platefx"], ["achv_unlocked"] = ["achievements"], ["achv_pending"] = ["achievements"],
            ["paintjobs"] = ["allPaintJobs"], ["oppoMHD"] = ["data"], ["blacklist"] = ["blacklist"],
        };
        foreach (var (composition, name) in new[] { ("Standard", "std"), ("Classic", "clc"), ("Russian", "rus") })
        {
            var suffix = "_" + composition.ToLowerInvariant();
            parts["curFleetSetup" + suffix] = ["profile_priv/p_fltstp_" + name];
            parts["fleetSetupList" + suffix] = ["flsetups/" + name];
            parts["fleetCustomization" + composition] = ["customization/" + name];
        }
        return parts;
    }

    public static void ForgetPlayer()
    {
        Profile.Forget();
        UserName.Forget();
        AchievementsManager.Forget();
        QuickMatchSettings.Forget();
        RunningWeeklyQuickMatchSettings.Instance.Forget();
        Blacklist.SetBlacklist([]);
        WhisperChannelRegistry.Forget();
        Conversations.Forget();
        Gifts.ClaimedGifts = [];
        CallToActionHelper.Forget();
        DailyBattlesSettings.Forget();
        PaintJobManager.Forget();
        UserEventPendingRewards.ForgetClaims();
        UserEventRatingFlow.Forget();
        GSMSinglePlayer.DeleteSnapshot();
        MatchHistoryData.Forget();
        OpponentMatchHistoryData.Forget();
        LastMatchedOpponents.Forget();
        UnseenEnd.Forget();
        BattleRatingMatchSettings.ForgetVerdict();
        OfflineLeaderboardHandler.DeleteScores();
        Leaderboard.Forget();
        EliminationMatchData.ForgetPlayer();
        EliminationMatchSettings.StoredMatchmakingId = null;
        BlueprintBonus.Forget();
        RewardedVideoReward.DailyGoldDecorationListOfferCounter = RewardedVideoReward.DailyAwardedBattleRatedGameTicketsCounter = 0;
        RewardedVideoReward.AreBoostersOver = false;
    }

    static KeptDocument Name() => new(
        KeptDocument.PlayerName, static (content, _) => WrittenCall.Of(new ChangeName(content.GetValueOrDefault("playerName") as string ?? "")))
    {
        new(
            "playerName", static () => Profile.Instance.ChosenName is { Length: > 0 } name ? name : null,
            static name => Profile.SetDisplayName(name as string)),
    };

    /// <summary>What others may see.</summary>
    static KeptDocument Public() => new(
        "PublicPlayerData", static (content, version) => WrittenCall.Of(new UpdatePublicPlayerData(Document.Of(WithTime(content)), version)),
        onStored: BAASManager.RaiseEvent_PublicDataUploaded)
    {
        OfProfile("profile_pub", Profile.GetPublicProfileData, new() { Added = ["p_exp", "c", "cntAdsStartInt"], Collections = ["medals"], Names = ["t"] }),
        // An empty list would take the ships from his other devices.
        new KeptPart(
            "bprints",
            static () => Profile.Instance.Blueprints is { Count: > 0 } ships
                ? ships.Select(static object? (ship) => ship.ToDictionary(isForOthers: true)).ToList()
                : null,
            static ships => Profile.FromBAASData(new() { ["bprints"] = ships }))
        {
            IsZipped = true, Merging = new() { Added = ["ca", "xp", "rc"], Highest = ["s", "obu"], Names = ["ut", "ft", "ubuid"] },
        },
        OfProfile("stats1", static () => Profile.Instance.Statistics.ToData(1), Counters(), isZipped: true),
        OfProfile("stats2", static () => Profile.Instance.Statistics.ToData(2), Counters(), isZipped: true),
        new KeptPart(
            "dailybattles", static () => DailyBattlesSettings.StoredData,
            static counted => DailyBattlesSettings.OnUpdatedLocalData(Json.AsRecord(counted)))
        {
            Merging = new()
            {
                Added = ["curDailyBattles", "curDailyCompletedBattles"], Highest = ["curCollectionProgressIndex"], Collections = ["completedDays"],
                Day = "lastCheck", OfDay = ["curDailyBattles", "dailyBattlesFinished", "rewardedVideoWatched"],
            },
        },
    };

    static KeptDocument Private() => new("PrivatePlayerData", onStored: BAASManager.RaiseEvent_PrivateDataUploaded)
    {
        OfProfile("profile_priv", Profile.GetPrivateProfileData, new()),
        OfProfile(
            "flsetups", Profile.GetFleetSetupLists,
            new() { Added = ["w", "l"], Collections = ["std", "clc", "rus"], Names = ["li_u"] }, isZipped: true),
        new(
            "clgifts", static () => Gifts.ClaimedGifts is { Count: > 0 } claimed ? claimed.ConvertAll<object?>(static id => id) : null,
            static ids => Gifts.ClaimedGifts = ReadTexts(ids)),
        Owned("emblems", static profile => profile.Emblems.ToDictionaryList()),
        Owned("frames", static profile => profile.Frames.ToDictionaryList()),
        Owned("outerframes", static profile => profile.OuterFrames.ToDictionaryList()),
        Owned("nameplates", static profile => profile.NamePlates.ToDictionaryList()),
        Owned("awardedtitles", static profile => profile.AwardedTitles.ToDictionaryList()),
        Owned("hitmarkers", static profile => profile.HitMarkers.ToDictionaryList()),
        Owned("platefx", static profile => profile.PlateEffects.ToDictionaryList()),
        new KeptPart("achievements", AchievementsManager.ToDictionary, static kept => AchievementsManager.FromDictionary(Json.AsRecord(kept)))
        {
            Merging = new() { Collections = ["earned"], Added = ["fairPlay"] },
        },
        new KeptPart(
            "rating", static () => UserEventRatingFlow.StoredData, static counted => UserEventRatingFlow.OnUpdatedLocalData(Json.AsRecord(counted)))
        {
            Merging = new() { Added = ["left"] },
        },
        new(
            "leftTournament", static () => EliminationMatchData.PreviousMatchId is { Length: > 0 } left ? left : null,
            static left => EliminationMatchSettings.OnLeftElsewhere(left as string)),
    };

    static KeptDocument PaintJobs() => new("PaintJobData", onStored: static () => PaintJobManager.IsSyncData = false)
    {
        new KeptPart(
            "allPaintJobs", static () => PaintJobManager.Owned is { Count: > 0 } owned ? owned.Document : null,
            static coats => PaintJobManager.Owned.Replace(Json.AsRecord(coats)))
        {
            IsZipped = true, Merging = new() { HasOnlyCollections = true },
        },
        new KeptPart("customization", Profile.GetFleetCustomizationData, static looks => Profile.SetFleetCustomizationData(Json.AsRecord(looks)))
        {
            IsZipped = true,
        },
        // Of the ships in port, too.
        new KeptPart("preferredPaint", Profile.GetPreferredPaintData, static list => Profile.SetPreferredPaintData(Json.AsList(list)))
        {
            Merging = new() { Names = ["ut", "ft", "ubuid"] },
        },
    };

    static KeptDocument Opponents() => new("OpponentsMatchData")
    {
        new KeptPart("data", OpponentMatchHistoryData.OpponentListToUploadDictionary, OpponentMatchHistoryData.OpponentListFromDictionary)
        {
            IsZipped = true, Merging = new() { Added = ["w", "l"], Highest = ["lwstrk", "llstrk"] },
        },
    };

    static KeptDocument BlockList() => new("Blacklist", BlockListCall, static kept => new Record { ["blacklist"] = kept })
    {
        new("blacklist", static () => Blacklist.DictionaryBlacklist, static users => Blacklist.SetBlacklist(Json.AsRecord(users))),
    };

    static KeptPart OfProfile(string key, Func<Record> write, Merging merging, bool isZipped = false) =>
        new(key, write, value => Profile.FromBAASData(key.StartsWith("profile", StringComparison.Ordinal) ? Json.AsRecord(value) : new() { [key] = value }))
        {
            IsZipped = isZipped, Merging = merging,
        };

    /// <summary>An empty list is not sent: it would take from him on other devices what he cannot have here yet.</summary>
    static KeptPart Owned(string key, Func<Profile, List<object?>> list) =>
        new(key, () => list(Profile.Instance) is { Count: > 0 } owned ? owned : null, value => Profile.FromBAASData(new() { [key] = value }))
        {
            Merging = new() { Names = ["id"] },
        };

    /// <summary>What a <see cref="StatsSet"/> and the totals beside it count, and the best games.</summary>
    static Merging Counters() => new()
    {
        Added =
        [
            "w", "l", "d", "h", "m", "ts", "dv", "gdv", "fsh", "tssr1", "rxkd", "c_vm", "c_moh", "c_gmoh", "dft_sfd", "dft_csd",
            "tpep", "tpop", "tphop", "mh", "mp", "mw", "adsc", "vdw", "tbpf", "gw", "gl", "gt",
            "udf_bb", "udf_cv", "udf_cr", "udf_ss", "udf_dd", "udf_pt", "udf_sf",
        ],
        Highest = ["bs", "mwr", "mlr", "lg", "bestbr"],
        Lowest = ["fg"],
        Flags = ["mfp", "ffw", "srw", "fw", "haw", "fht"],
        Collections = ["dpd"],
    };

    static List<string> ReadTexts(object? list) => Json.AsList(list).ConvertAll(static text => QVHelper.SafeStringCast(text) ?? "");

    static WrittenCall BlockListCall(Record content, long version) => WrittenCall.Of(new UpdateBlacklist(
        Document.Of(content.GetValueOrDefault("blacklist") as Record ?? []), Blacklist.LatestAddition, version));

    static Record WithTime(Record content) => new(content)
    {
        ["profile_pub"] = new Record(Json.AsRecord(content["profile_pub"])) { ["t_upd"] = Host.Current.Clock.Now.LocalDateTime.Ticks },
    };
}
