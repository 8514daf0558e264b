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
    public static bool IsLobbyChatGiven { get; set; }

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

    public static bool HasSeenVoiceOverAvailableWindow
    {
        get => Loaded(ref hasSeenVoiceOverAvailableWindow);
        set => Loaded(ref hasSeenVoiceOverAvailableWindow) = value;
    }

    /// <summary>A bit for each introduction.</summary>
    public static int IntroductionTypesSeen { get => Loaded(ref introductionTypesSeen); set => Loaded(ref introductionTypesSeen) = value; }
    public static bool HasOceanOptionAsDefaultBeenChecked { get => Loaded(ref hasCheckedOcean); set => Loaded(ref hasCheckedOcean) = value; }

    public static DurableOwnType GetLobbyChatUnlocked() => IsLobbyChatGiven ? DurableOwnType.Gifted : Loaded(ref lobbyChatOwnType);
    public static void SetLobbyChatUnlocked(DurableOwnType ownType) => Loaded(ref lobbyChatOwnType) = ownType;

    public static void LoadIfNecessary()
    {
        if (!initialized)
            Load();
    }

    public static void Load()
    {
        initialized = true;
        StoredFields.Read(StoredDocument.Open(Key), Visit);
    }

    public static void Save()
    {
        LoadIfNecessary();
        StoredDocument.Write(Key, StoredFields.Write(Visit));
        PlayerPrefsWrapper.Save();
    }

    static void Visit(StoredFields fields)
    {
        var hasAdsRemoved = fields.Switch("adsRemoved", HasAdsRemoved);
        if (fields.IsStored("adsRemoved"))
            HasAdsRemoved = hasAdsRemoved;
        adsRemovedOwnType = fields.Choice("adsRemovedOT", adsRemovedOwnType);
        hasRated = fields.Switch("hasRated", hasRated);
        hasSeenTutorial = fields.Switch("hasSeenTutorial", hasSeenTutorial);
        hasSeenTutorialBlueprints = fields.Switch("hasSeenTutorialBPs", hasSeenTutorialBlueprints);
        hasSeenVoiceOverAvailableWindow = fields.Switch("hasSeenVOAvailableWindow", hasSeenVoiceOverAvailableWindow);
        introductionTypesSeen = fields.Number("introductionsSeen", introductionTypesSeen);
        lobbyChatOwnType = fields.RareChoice("lobbyChatUnlocked", lobbyChatOwnType);
        hasCheckedOcean = fields.RareSwitch("hasCheckedOcean", hasCheckedOcean);
    }

    static ref T Loaded<T>(ref T field)
    {
        LoadIfNecessary();
        return ref field;
    }
}
