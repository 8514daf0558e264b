/*
 * Holds lasting flags of the player together with switches that the server sets for one run.
 * Getters and setters reach their fields through Loaded, so that the settings object stands before
 * each access. Visit names every stored field for that object, and a new flag needs a line there
 * as well as in Forget. Changes reach the store only with Save.
 */
namespace Quarvel.Corvane;

/// <summary>What the game remembers of this player for good: bought, seen, asked. Setters keep it in memory; <see cref="Save"/> writes it.</summary>
public static class UserFlags
{
    static StoredSettings settings = new("userflags", Visit);
    static bool adsRemoved;
    static DurableOwnType lobbyChatOwnType;

    /// <summary>Switches of the server for this run; never stored.</summary>
    public static bool IsForceAdsRemoved { get; set; }
    /// <summary>
    /// Forget leaves these switches as they are, since they belong to the run and not to the
    /// player.
    /// </summary>
    public static bool IsForceAds { get; set; }
    public static bool IsLobbyChatGiven { get; set; }

    public static bool HasAdsRemoved
    {
        // The forced removal wins over forced advertisements, and both win over the stored flag.
        // With IsForceAds alone, even a player who has the removal stored gets false.
        get => IsForceAdsRemoved || (!IsForceAds && Loaded(ref adsRemoved));
        set
        {
            Loaded(ref adsRemoved) = value;
            if (!value)
                AdsRemovedOwnType = DurableOwnType.Undefined;
        }
    }

    /// <summary>
    /// Setting HasAdsRemoved to false turns this to Undefined, so Forget and Visit assign it after
    /// that flag. The other way round their value would be lost.
    /// </summary>
    public static DurableOwnType AdsRemovedOwnType { get => Loaded(ref field); set => Loaded(ref field) = value; } = DurableOwnType.Purchased;
    public static bool HasRated { get => Loaded(ref field); set => Loaded(ref field) = value; }
    public static bool HasSeenTutorial { get => Loaded(ref field); set => Loaded(ref field) = value; }
    public static bool HasSeenTutorialBlueprints { get => Loaded(ref field); set => Loaded(ref field) = value; }
    public static bool HasSeenVoiceOverAvailableWindow { get => Loaded(ref field); set => Loaded(ref field) = value; }

    /// <summary>A bit for each introduction.</summary>
    public static int IntroductionTypesSeen { get => Loaded(ref field); set => Loaded(ref field) = value; }
    public static bool HasOceanOptionAsDefaultBeenChecked { get => Loaded(ref field); set => Loaded(ref field) = value; }

    /// <summary>
    /// A gift of the server hides the stored type for this run without overwriting it.
    /// </summary>
    public static DurableOwnType GetLobbyChatUnlocked() => IsLobbyChatGiven ? DurableOwnType.Gifted : Loaded(ref lobbyChatOwnType);
    public static void SetLobbyChatUnlocked(DurableOwnType ownType) => Loaded(ref lobbyChatOwnType) = ownType;

    public static void LoadIfNecessary() => settings.LoadIfNecessary();
    public static void Load() => settings.Load();
    public static void Save() => settings.Save();

    /// <summary>The next player begins as a newcomer: what stayed in memory would be written back, and be his.</summary>
    public static void Forget()
    {
        (HasAdsRemoved, AdsRemovedOwnType, lobbyChatOwnType) = (false, DurableOwnType.Purchased, DurableOwnType.Undefined);
        HasRated = HasSeenTutorial = HasSeenTutorialBlueprints = HasSeenVoiceOverAvailableWindow = HasOceanOptionAsDefaultBeenChecked = false;
        IntroductionTypesSeen = 0;
        // The fields are cleared and the stored copy goes too, so neither can bring the old
        // player's flags back.
        PlayerPrefsWrapper.DeleteKey(settings.Key);
    }

    /// <summary>
    /// The texts are the names in the store; a changed one makes the game forget that flag.
    /// </summary>
    static void Visit(StoredFields fields)
    {
        var hasAdsRemoved = fields.Switch("adsRemoved", HasAdsRemoved);
        // Assigned only if something is stored. Otherwise a plain false would run the setter and
        // turn the starting value Purchased of AdsRemovedOwnType into Undefined.
        if (fields.IsStored("adsRemoved"))
            HasAdsRemoved = hasAdsRemoved;
        AdsRemovedOwnType = fields.Choice("adsRemovedOT", AdsRemovedOwnType);
        HasRated = fields.Switch("hasRated", HasRated);
        HasSeenTutorial = fields.Switch("hasSeenTutorial", HasSeenTutorial);
        HasSeenTutorialBlueprints = fields.Switch("hasSeenTutorialBPs", HasSeenTutorialBlueprints);
        HasSeenVoiceOverAvailableWindow = fields.Switch("hasSeenVOAvailableWindow", HasSeenVoiceOverAvailableWindow);
        IntroductionTypesSeen = fields.Number("introductionsSeen", IntroductionTypesSeen);
        lobbyChatOwnType = fields.RareChoice("lobbyChatUnlocked", lobbyChatOwnType);
        HasOceanOptionAsDefaultBeenChecked = fields.RareSwitch("hasCheckedOcean", HasOceanOptionAsDefaultBeenChecked);
    }

    /// <summary>
    /// Returns a reference to the field and not its value, so that one helper serves getters and
    /// setters: assigning to the result writes the field.
    /// </summary>
    static ref T Loaded<T>(ref T field) => ref settings.Loaded(ref field);
}
