namespace Quarvel.Corvane;

/// <summary>What the game remembers of this player for good: bought, seen, asked. Setters keep it in memory; <see cref="Save"/> writes it.</summary>
public static class UserFlags
{
    const string Key = "userflags";
    static bool initialized;
    static bool adsRemoved;
    static DurableOwnType adsRemovedOwnType = DurableOwnType.Purchased;
    static DurableOwnType lobbyChatOwnType;
    static bool hasRated;
    static bool hasSeenTutorial;
    static bool hasSeenTutorialBlueprints;
    static bool hasSeenVoiceOverAvailableWindow;
    static int introductionTypesSeen;
    static bool hasCheckedOcean;

    /// <summary>Switches of the server for this run; never stored.</summary>
    public static bool IsForceAdsRemoved { get; set; }
    public static bool IsForceAds { get; set; }

    public static bool HasAdsRemoved
    {
        get => IsForceAdsRemoved || (!IsForceAds && Loaded(ref adsRemoved));
        set
        {
            Loaded(ref adsRemoved) = value;
            if (!value)
                adsRemovedOwnType = DurableOwnType.Undefined;
        }
    }

    public static DurableOwnType AdsRemovedOwnType { get => Loaded(ref adsRemovedOwnType); set => Loaded(ref adsRemovedOwnType) = value; }
    public static bool HasRated { get => Loaded(ref hasRated); set => Loaded(ref hasRated) = value; }
    public static bool HasSeenTutorial { get => Loaded(ref hasSeenTutorial); set => Loaded(ref hasSeenTutorial) = value; }
    public static bool HasSeenTutorialBlueprints { get => Loaded(ref hasSeenTutorialBlueprints); set => Loaded(ref hasSeenTutorialBlueprints) = value; }

    public static bool HasSeenVoiceOverAvailableWindow
    {
        get => Loaded(ref hasSeenVoiceOverAvailableWindow);
        set => Loaded(ref hasSeenVoiceOverAvailableWindow) = value;
    }

    /// <summary>A bit for each introduction.</summary>
    public static int IntroductionTypesSeen { get => Loaded(ref introductionTypesSeen); set => Loaded(ref introductionTypesSeen) = value; }
    public static bool HasOceanOptionAsDefaultBeenChecked { get => Loaded(ref hasCheckedOcean); set => Loaded(ref hasCheckedOcean) = value; }

    public static DurableOwnType GetLobbyChatUnlocked() => Loaded(ref lobbyChatOwnType);
    public static void SetLobbyChatUnlocked(DurableOwnType ownType) => Loaded(ref lobbyChatOwnType) = ownType;

    public static void LoadIfNecessary()
    {
        if (!initialized)
            Load();
    }

    public static void Load()
    {
        initialized = true;
        var reader = new RecordReader(StoredDocument.ReadRecord(Key));
        if (reader.Has("adsRemoved"))
            HasAdsRemoved = reader.Bool("adsRemoved", false);
        adsRemovedOwnType = (DurableOwnType)reader.Int("adsRemovedOT", (int)adsRemovedOwnType);
        hasRated = reader.Bool("hasRated", hasRated);
        hasSeenTutorial = reader.Bool("hasSeenTutorial", hasSeenTutorial);
        hasSeenTutorialBlueprints = reader.Bool("hasSeenTutorialBPs", hasSeenTutorialBlueprints);
        hasSeenVoiceOverAvailableWindow = reader.Bool("hasSeenVOAvailableWindow", hasSeenVoiceOverAvailableWindow);
        introductionTypesSeen = reader.Int("introductionsSeen", introductionTypesSeen);
        lobbyChatOwnType = (DurableOwnType)reader.Int("lobbyChatUnlocked", (int)lobbyChatOwnType);
        hasCheckedOcean = reader.Bool("hasCheckedOcean", hasCheckedOcean);
    }

    public static void Save()
    {
        LoadIfNecessary();
        var record = new Record
        {
            ["adsRemoved"] = HasAdsRemoved,
            ["adsRemovedOT"] = (int)adsRemovedOwnType,
            ["hasRated"] = hasRated,
            ["hasSeenTutorial"] = hasSeenTutorial,
            ["hasSeenTutorialBPs"] = hasSeenTutorialBlueprints,
            ["hasSeenVOAvailableWindow"] = hasSeenVoiceOverAvailableWindow,
            ["introductionsSeen"] = introductionTypesSeen,
        };
        record.AddIfNotZero("lobbyChatUnlocked", (int)lobbyChatOwnType);
        record.AddIfTrue("hasCheckedOcean", hasCheckedOcean);
        StoredDocument.Write(Key, record);
        PlayerPrefsWrapper.Save();
    }

    static ref T Loaded<T>(ref T field)
    {
        LoadIfNecessary();
        return ref field;
    }
}
