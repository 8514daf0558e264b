/*
 * Builds the public and the private document from the profile and takes both back from the server.
 * Kept is the counterpart of the two builders: it ties keys to the methods that store their
 * values, so a key has to be changed on both sides. FromBAASData runs this table and then Init,
 * and a key that the server leaves out changes nothing. That is why Forget has to come before the
 * data of another account. Both run inside SaveTogether.
 */
namespace Quarvel.Corvane;

/// <summary>The two documents in which the server keeps the profile, so that the player finds it on any device.</summary>
public sealed partial class Profile
{
    /// <summary>What everybody may see of the player.</summary>
    public static Record GetPublicProfileData()
    {
        var data = new Record();
        // Others get only the representation of a fleet. The placement itself, DictionaryData,
        // goes into the private document.
        foreach (var type in compositions)
            data["p_fltrep_" + ShortName(type)] = GetCurrentFleetSetup(type).FleetRepresentationData;
        data["p_exp"] = Data.ExperiencePoints;
        data["p_cc"] = Data.CountryCode;
        // Without a chosen portrait the default one is sent, so the key is always there.
        data["p_at"] = (Instance.ActiveAvatar ?? new Avatar()).ToDictionary();
        data["p_embl"] = Instance.ActiveEmblem.ToDictionary();
        data["p_id_nmplt"] = Instance.ActiveNamePlate.ToDictionary();
        data["p_id_fr"] = Instance.ActiveFrame.ToDictionary();
        data["p_id_outfr"] = Instance.ActiveOuterFrame.ToDictionary();
        data["p_id_awtitl"] = Instance.ActiveAwardedTitle.ToDictionary();
        // The presence of the key says that the ads are removed, and the value only how that is
        // owned. So it is written even if the value is 0, unlike the two entries below, which are
        // left out at 0.
        if (UserFlags.HasAdsRemoved)
            data["uf_ar"] = (long)UserFlags.AdsRemovedOwnType;
        data.AddIfNotZero("uf_lcu", (long)UserFlags.GetLobbyChatUnlocked());
        data.AddIfNotZero("cntAdsStartInt", AdsRevenue.StartInterstitialsShown);
        // The same switch is asked in Kept, so with tracking disabled the revenue is neither sent
        // nor taken.
        if (!RemoteConfigManager.DisableAdRevenueTracking && AdsRevenue.TotalAdRevenue > 0)
            data["AdsRevenue"] = AdsRevenue.TotalAdRevenue;
        // An empty list would take the medals from his other devices.
        if (Instance.Medals.Count > 0)
            data["medals"] = Instance.Medals.ToDictionaryList();
        return data;
    }

    /// <summary>What is for the player alone.</summary>
    public static Record GetPrivateProfileData()
    {
        var data = new Record();
        // Kept reads these under the same prefix and short name.
        foreach (var type in compositions)
            data["p_fltstp_" + ShortName(type)] = GetCurrentFleetSetup(type).DictionaryData;
        data["rt"] = (long)Data.CurrentRuleType;
        data["p_diff"] = (long)Instance.CurrentDifficulty;
        return data;
    }

    /// <summary>The placements that the player has saved, of all compositions.</summary>
    public static Record GetFleetSetupLists() => new(compositions.Select(static type => KeyValuePair.Create<string, object?>(
        ShortName(type), GetFleetSetupList(type).ConvertAll<object?>(static setup => setup.DictionaryData))));

    /// <summary>
    /// Takes over what the server has kept of both documents. What it does not have stays as it is here: before the data of another
    /// account, call <see cref="Forget"/>.
    /// </summary>
    public static void FromBAASData(Record dict) => PlayerPrefsWrapper.SaveTogether(() =>
    {
        // The handlers store what they take, so Init must come after them to start from the new
        // values.
        Kept().Read(dict);
        Instance.Init();
    });

    /// <summary>Empties all that an account has of its own, so that the next one begins with nothing of this one's.</summary>
    public static void Forget() => PlayerPrefsWrapper.SaveTogether(static () =>
    {
        // A new value that belongs to an account must be named here too. Otherwise the next
        // account would inherit it whenever the server sends nothing for it. Values not listed,
        // such as curGameType and prefRoundLength, are not deleted.
        string[] keys =
        [
            "displayName", "countryCode", "experiencePoints", "curRuleType", "curDifficulty", "actAvatar", "actEmblem", "actNameplate", "actFrame",
            "actOuterFrame", "actAwardedTitle", "actLaurelType", "actNameplateEffect", "actPortraitEffect", "blueprints", "medals", "avatars",
            "emblems", "frames", "outerFrames", "nameplates", "awardedTitles", "hitMarkers", "playerPlateEffects",
            AdsRevenue.TotalKey, AdsRevenue.StartInterstitialsKey,
            FoundBlueprints.CountKey, FoundBlueprints.ExperienceKey, FoundBlueprints.BatchKey, .. ExperienceMilestones.StoredKeys,
            Statistics.GetVersionKey(StatisticsVersion.Version21), Statistics.GetVersionKey(StatisticsVersion.Version20),
            .. compositions.SelectMany(static type => new[] { PlacementKey(type), ListKey(type), CustomizationKey(type) }),
        ];
        foreach (var key in keys)
            PlayerPrefsWrapper.DeleteKey(key);
        // The flags are emptied by their own class, before Init sets up the profile again.
        UserFlags.Forget();
        // Deleting keys does not touch the properties in memory, so the profile has to be set up
        // again from the emptied storage.
        Instance.Init();
    });

    /// <summary>Who takes what. A damaged value costs only itself.</summary>
    static AnswerTable Kept()
    {
        // Most entries take the value of one key. TakePurchases has no key and gets the whole
        // document, because its result depends on several keys together.
        var kept = new AnswerTable
        {
            { "rt", static value => SetCurrentRuleType((RuleType)QVHelper.SafeIntCast(value)) },
            { "p_diff", static value => SetCurrentDifficulty((Difficulty)QVHelper.SafeIntCast(value)) },
            { "p_exp", static value => Data.ExperiencePoints = QVHelper.SafeLongCast(value) },
            { "p_cc", static value => SetCountryFlag(value as string ?? throw new FormatException("A country has a code.")) },
            { "p_at", static value => SetActiveAvatar(new Avatar(Json.AsRecord(value))) },
            { "p_embl", static value => SetActiveEmblem(new Emblem(Json.AsRecord(value))) },
            { "p_id_nmplt", static value => SetActiveNameplate(new NamePlate(Json.AsRecord(value))) },
            { "p_id_fr", static value => SetActiveFrame(new Frame(Json.AsRecord(value))) },
            { "p_id_outfr", static value => SetActiveOuterFrame(new OuterFrame(Json.AsRecord(value))) },
            { "p_id_awtitl", static value => SetActiveAwardedTitle(new AwardedTitle(Json.AsRecord(value))) },
            TakePurchases,
            { "bprints", TakeBlueprints },
            { "medals", static list => Instance.Medals.Replace(Records(list)) },
            { "emblems", static list => Instance.Emblems.Replace(Records(list)) },
            { "frames", static list => Instance.Frames.Replace(Records(list)) },
            { "outerframes", static list => Instance.OuterFrames.Replace(Records(list)) },
            { "nameplates", static list => Instance.NamePlates.Replace(Records(list)) },
            { "awardedtitles", static list => Instance.AwardedTitles.Replace(Records(list)) },
            { "hitmarkers", static list => Instance.HitMarkers.Replace(Records(list)) },
            { "platefx", static list => Instance.PlateEffects.Replace(Records(list)) },
            { "stats", static data => TakeStatistics(data, -1) },
            { "stats1", static data => TakeStatistics(data, 1) },
            { "stats2", static data => TakeStatistics(data, 2) },
            { "cntAdsStartInt", static count => AdsRevenue.StartInterstitialsShown = QVHelper.SafeIntCast(count) },
            { "AdsRevenue", static revenue =>
            {
                // With tracking disabled the total kept here stays as it is.
                if (!RemoteConfigManager.DisableAdRevenueTracking)
                    AdsRevenue.TotalAdRevenue = QVHelper.SafeDoubleCast(revenue);
            } },
        };
        foreach (var type in compositions)
        {
            // The composition only selects the key; Store gets nothing but the placement that was
            // read.
            kept.Add("p_fltstp_" + ShortName(type), setup => Store(ReadPlacement(setup)));
            // Each composition adds its own handler under the same key and picks its own list by
            // short name. A setup that reads as null is dropped, so five entries with one such
            // leave four, and these replace the saved list of that composition.
            kept.Add("flsetups", lists => Json.AsRecord(lists).Read(
                ShortName(type), list => SetFleetSetupList([.. Json.AsList(list).Select(ReadSetup).OfType<FleetSetup>()], type)));
        }
        return kept;
    }

    /// <summary>
    /// The records are converted only while they are enumerated. Replace reads them all into a new
    /// list before it clears the old one, so an entry that fails leaves the collection untouched.
    /// </summary>
    static IEnumerable<Record> Records(object? list) => Json.AsList(list).Select(Json.AsRecord);

    /// <summary>Which paint he prefers for a ship is not for others, and comes on its own.</summary>
    static void TakeBlueprints(object? list)
    {
        // Copied first, because Replace empties the collection in place and the preferences would
        // be gone with it.
        Blueprint[] own = [.. Instance.Blueprints];
        Instance.Blueprints.Replace(Records(list));
        // The preference of the same ship is carried over, and a ship not owned before gets null.
        foreach (var ship in Instance.Blueprints)
            ship.PreferredPaintJobShortCode = Array.Find(own, ship.IsSameShip)?.PreferredPaintJobShortCode;
        // Replace has already saved the ships, but without the preferences set since.
        Instance.Blueprints.Save();
    }

    static void TakePurchases(Record dict)
    {
        // Remembered before anything changes, to find out at the end whether to raise the event.
        var wereRemoved = UserFlags.HasAdsRemoved;
        // The mere presence of this key brings the ads back and outweighs "uf_ar". With neither
        // key the state stays as it is, so a missing "uf_ar" does not take a purchase away.
        if (dict.ContainsKey("uf_forceads"))
            UserFlags.HasAdsRemoved = false;
        else if (dict.TryGetValue("uf_ar", out var ownType))
            (UserFlags.HasAdsRemoved, UserFlags.AdsRemovedOwnType) = (true, (DurableOwnType)QVHelper.SafeIntCast(ownType));
        dict.Read("uf_lcu", static ownType => UserFlags.SetLobbyChatUnlocked((DurableOwnType)QVHelper.SafeIntCast(ownType)));
        UserFlags.Save();
        // Raised only on a real change and after saving. As the two values differ here, the
        // negated old one is the new one: from removed to not removed the handlers get false.
        if (wereRemoved != UserFlags.HasAdsRemoved)
            On_AdsRemovalChanged?.Invoke(!wereRemoved);
    }

    /// <summary>
    /// The number tells Replace which part the data is for. Each part is saved on its own, so the
    /// others need not be in the same document.
    /// </summary>
    static void TakeStatistics(object? data, int part)
    {
        Instance.Statistics.Replace(Json.AsRecord(data), part);
        Instance.Statistics.Save();
    }
}
