/*
 * Sets up the collections of what the player owns, giving each its storage key, the key that
 * identifies an entry, and the ways to read and write one. OwnedThings does the rest: it refuses
 * duplicates in Add, stores, and raises events. LoadCollections fills them all, and the static
 * methods answer questions about them or add what was won. Portraits are the exception, being a
 * plain list without storing or events of its own.
 */
namespace Quarvel.Corvane;

public sealed partial class Profile
{
    /// <summary>
    /// A ship is identified by all three parts of its key together. NeutralFleet is used only when
    /// no list is stored: a stored empty list stays empty.
    /// </summary>
    public OwnedThings<(UnitType, FleetType, int), Blueprint> Blueprints { get; } =
        new("blueprints", static blueprint => blueprint.Key, static dict => new Blueprint(dict), static blueprint => blueprint.ToDictionary())
        {
            Firsts = static () => Blueprint.NeutralFleet,
        };

    /// <summary>
    /// One entry per type of medal; repeated awards raise its Count.
    /// </summary>
    public OwnedThings<MedalType, Medal> Medals { get; } =
        new("medals", static medal => medal.MedalType, static dict => new Medal(dict), static medal => medal.ToDictionary());

    /// <summary>Never stored: those that everybody has, and what the server says.</summary>
    public List<Avatar> Avatars { get; private set; } = [];

    public OwnedThings<int, Emblem> Emblems { get; } = AdornmentsOf("emblems", static dict => new Emblem(dict));
    public OwnedThings<int, Frame> Frames { get; } = AdornmentsOf("frames", static dict => new Frame(dict));
    public OwnedThings<int, OuterFrame> OuterFrames { get; } = AdornmentsOf("outerFrames", static dict => new OuterFrame(dict));
    public OwnedThings<int, NamePlate> NamePlates { get; } = AdornmentsOf("nameplates", static dict => new NamePlate(dict));

    /// <summary>
    /// Has(0) is true for everybody, so Add refuses a title with number 0. Without IsHeld, though,
    /// loading keeps such an entry.
    /// </summary>
    public OwnedThings<int, AwardedTitle> AwardedTitles { get; } =
        new("awardedTitles", static title => title.Id, static dict => new AwardedTitle(dict), static title => title.ToDictionary())
        {
            IsEverybodys = IsNone,
        };

    public OwnedThings<int, HitMarkerData> HitMarkers { get; } =
        new("hitMarkers", static marker => marker.Id, static dict => new HitMarkerData(dict), static marker => marker.ToDictionary())
        {
            IsEverybodys = IsNone,
            Firsts = static () =>
            [
                new HitMarkerData
                {
                    // Read from the options when Load finds nothing stored. Load does not save the
                    // marker, so until the first save every load takes the colours anew.
                    ActiveColorId = Options.CustomizeOptions.IndexHitpointActiveColor,
                    InactiveColorId = Options.CustomizeOptions.IndexHitpointInactiveColor,
                },
            ],
        };

    /// <summary>
    /// The key is the Id alone, without the category, so Add refuses a second effect with the same
    /// Id even from the other category.
    /// </summary>
    public OwnedThings<int, PlateEffectData> PlateEffects { get; } =
        new("playerPlateEffects", static effect => effect.Id, static dict => new PlateEffectData(dict), static effect => effect.ToDictionary())
        {
            IsEverybodys = IsNone,
        };

    /// <summary>
    /// Returns the held object itself. A change to it lasts only after Blueprints.Save.
    /// </summary>
    public static Blueprint? GetBlueprint(UnitType unitType, FleetType fleetType, int uniqueBattleUnitId) =>
        Instance.Blueprints.Get((unitType, fleetType, uniqueBattleUnitId));

    public static bool HasBlueprintCompleted(UnitType unitType, FleetType fleetType, int uniqueBattleUnitId) =>
        GetBlueprint(unitType, fleetType, uniqueBattleUnitId) is { IsCompleted: true };

    public static bool HasAvatar(AvatarType avatarType) => Instance.Avatars.Exists(avatar => avatar.AvatarType == avatarType);

    /// <summary>Adds plans to one of the player's ships and returns it; one that he does not have becomes his.</summary>
    public static Blueprint UpdateBlueprint(Blueprint blueprint, int amount)
    {
        // For a new ship the given object itself is taken in, and what it already counts stays: 3
        // plans and an amount of 5 make 8. If the ship is owned, the count of the given object is
        // ignored: 10 owned and 5 more make 15.
        var owned = Instance.Blueprints.GetOrAdd(blueprint.Key, () => blueprint);
        owned.CurrentAmount += amount;
        // Comes after the addition, so that the stored list and the handlers of Added have the new
        // amount.
        Instance.Blueprints.SaveGrown(owned);
        return owned;
    }

    /// <summary>Whether there is anything that a player could lose with this profile.</summary>
    public static bool HasWinnings => Instance.ExperiencePoints > 0 || GoldCurrency.Amount > 0 || FreeBlueprintCurrency.Amount > 0
        || Instance.Blueprints.Any(static plan => plan.FleetType != FleetType.Neutral || plan.IsUnique);

    /// <summary>How many ships of a nation are complete. Special ones do not count.</summary>
    public static int CountNationalShips(FleetType nation) => nation == FleetType.Neutral
        ? 0
        : Instance.Blueprints.Count(plan => plan is { IsUnique: false, IsCompleted: true } && plan.FleetType == nation);

    /// <summary>Adds what was granted to what the player has. A unique medal is only had once.</summary>
    public static void UpdateMedals(IReadOnlyList<Medal> granted)
    {
        var medals = Instance.Medals;
        foreach (var medal in granted)
        {
            // Looked up anew for each medal, so a type that occurs twice in the list finds the
            // entry made the first time. GetOrAdd does not save, which leaves one write for the
            // whole list, and Added is not raised.
            if (medals.Get(medal.MedalType) is not { } held)
                medals.GetOrAdd(medal.MedalType, () => new Medal(medal.MedalType));
            else if (!held.IsUnique)
                held.Count += medal.Count;
        }
        // An empty list neither writes nor raises Saved.
        if (granted.Count > 0)
            medals.Save();
    }

    /// <summary>
    /// Load refills each collection in place, so references and event handlers stay valid, and
    /// neither Added nor Saved is raised.
    /// </summary>
    void LoadCollections()
    {
        Blueprints.Load();
        Medals.Load();
        // This makes a new list, so a reference to the former Avatars goes stale.
        Avatars = StoredDocument.Read(
            "avatars", static list => Json.AsList(list).ConvertAll(static avatar => new Avatar(Json.AsRecord(avatar))), static () => Avatar.DefaultList);
        Emblems.Load();
        Frames.Load();
        OuterFrames.Load();
        NamePlates.Load();
        AwardedTitles.Load();
        HitMarkers.Load();
        PlateEffects.Load();
    }

    /// <summary>
    /// Number 0 is handled twice: Has(0) is true without an entry, and entries with 0 are dropped
    /// on loading. A stored list with 0, 7 and 9 leaves 7 and 9.
    /// </summary>
    static OwnedThings<int, T> AdornmentsOf<T>(string storedAs, Func<Record, T> read) where T : DecorationBase<T> =>
        new(storedAs, static adornment => adornment.Id, read, static adornment => adornment.ToDictionary())
        {
            IsEverybodys = IsNone,
            IsHeld = static adornment => !IsNone(adornment.Id),
        };

    /// <summary>Number 0 stands for no adornment, which everybody has.</summary>
    static bool IsNone(int id) => id == 0;
}
