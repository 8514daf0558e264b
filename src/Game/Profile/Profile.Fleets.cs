/*
 * Keeps the player's fleets for each composition: the last placement, the look, the list of saved
 * placements and the preferred paint. LoadFleets fills the memory from the store when the profile
 * starts, and the setters then write memory and store. Placements are read back through Load,
 * which falls back to the default fleet, so a caller gets a usable one even when nothing fitting
 * is stored. The key methods near the end decide where each thing lies in the store.
 */
namespace Quarvel.Corvane;

public sealed partial class Profile
{
    /// <summary>
    /// Decides which compositions have a look and are loaded, sent to the server and checked
    /// against their default. A type outside this list can still be current, but it gets no
    /// customization.
    /// </summary>
    static readonly FleetSetupType[] compositions = [FleetSetupType.Standard, FleetSetupType.Classic, FleetSetupType.Russian];
    readonly Dictionary<FleetSetupType, FleetSetup> lastSetups = [];
    /// <summary>
    /// LoadFleets puts in an entry for each of the compositions, and GetFleetCustomizationData
    /// relies on that: it uses the indexer, which throws for a missing key.
    /// </summary>
    readonly Dictionary<FleetSetupType, FleetCustomization> customizations = [];

    /// <summary>The placement of the current composition.</summary>
    public FleetSetup CurrentFleetSetup { get; private set; } = null!;

    /// <summary>
    /// The result is part of the store keys, so a changed suffix would leave the player's stored
    /// fleets behind. Other types get no suffix and share the bare key.
    /// </summary>
    public static string GetSuffixForFleetSetupType(FleetSetupType type) => type switch
    {
        FleetSetupType.Standard => "_standard",
        FleetSetupType.Classic => "_classic",
        FleetSetupType.Russian => "_russian",
        _ => "",
    };

    /// <summary>Keeps a placement as the last one of its composition, which need not be the one that the player has chosen.</summary>
    public static void SetCurrentFleetSetup(FleetSetup setup)
    {
        var profile = Instance;
        profile.lastSetups[SlotOf(setup.FleetSetupType)] = setup;
        // A placement for another composition is remembered and stored without disturbing the
        // fleet in use. With Standard chosen, a Russian placement changes only the Russian slot
        // and key.
        if (setup.FleetSetupType == profile.CurrentFleetSetupType)
            profile.CurrentFleetSetup = setup;
        Store(setup);
    }

    /// <summary>A fresh copy of what is stored, or the default placement.</summary>
    public static FleetSetup GetCurrentFleetSetup(FleetSetupType fType) =>
        Load(fType is FleetSetupType.Classic or FleetSetupType.Russian ? fType : FleetSetupType.Standard);

    /// <summary>Changes the composition, with the placement and the rules that were last chosen for it.</summary>
    public static void SetCurrentFleetSetupType(FleetSetupType setupType)
    {
        var profile = Instance;
        // The old type is kept because the property is overwritten at once. That has to happen
        // before the reset at the end, where SetCurrentFleetSetup replaces the current fleet only
        // if its type equals the current one.
        var before = profile.CurrentFleetSetupType;
        profile.CurrentFleetSetupType = setupType;
        if (!IsFleetOfMatch)
            Data.CurrentFleetSetupType = setupType;
        // Returns only after the type was stored. If a match had set Russian in memory alone,
        // choosing Russian once IsFleetOfMatch is false still reaches the store, although nothing
        // changes in memory.
        if (before == setupType)
            return;
        // Comes from the store and not from lastSetups, so the current fleet is an object of its
        // own.
        profile.CurrentFleetSetup = Load(setupType);
        profile.CurrentRuleType = Data.CurrentRuleType;
        if (!compositions.Contains(setupType)
            || profile.CurrentFleetSetup.CompareUnitsHaveSameFleetSetupType(FleetSetup.DefaultFleetSetup(setupType)))
            return;
        // Reached when the ships of the loaded fleet do not match those of the default for this
        // composition. The default then replaces it in memory and in the store.
        Constants.LogDebug($"Fleet Setups invalid. reset to {setupType.ToString().ToLowerInvariant()} default ...");
        SetCurrentFleetSetup(FleetSetup.DefaultFleetSetup(setupType));
    }

    /// <summary>
    /// Returns null and logs an error for a type without a look; InjectCustomization hands that
    /// null on to the fleet.
    /// </summary>
    public static FleetCustomization? GetFleetCustomization(FleetSetupType fleetSetupType)
    {
        if (Instance.customizations.TryGetValue(fleetSetupType, out var customization))
            return customization;
        Host.Current.Log.Error($"There's no fleetSetupType: {fleetSetupType}");
        return null;
    }

    /// <summary>
    /// Null and types outside the compositions are ignored silently. With save false the look lasts
    /// only until the profile is loaded again.
    /// </summary>
    public static void SetFleetCustomization(FleetCustomization? fleetCustomization, bool save)
    {
        if (fleetCustomization is null || !compositions.Contains(fleetCustomization.FleetSetupType))
            return;
        Instance.customizations[fleetCustomization.FleetSetupType] = fleetCustomization;
        if (save)
            SaveFleetCustomization(fleetCustomization);
    }

    /// <summary>
    /// Writes the look it is given and leaves the one in memory alone; SetFleetCustomization does
    /// both.
    /// </summary>
    public static void SaveFleetCustomization(FleetCustomization customization)
    {
        if (compositions.Contains(customization.FleetSetupType))
            StoredDocument.Write(CustomizationKey(customization.FleetSetupType), customization.ToDictionary());
    }

    /// <summary>Dresses a fleet as the player chose for its composition.</summary>
    public static void InjectCustomization(FleetSetup setup) => setup.InjectFleetCustomization(GetFleetCustomization(setup.FleetSetupType));

    /// <summary>The looks of all compositions, as the server keeps them.</summary>
    public static Record GetFleetCustomizationData() =>
        new(compositions.Select(static type => KeyValuePair.Create<string, object?>(ShortName(type), Instance.customizations[type].ToDictionary())));

    /// <summary>
    /// Takes the record that GetFleetCustomizationData makes. A composition that is missing there,
    /// or is not a record, keeps its present look.
    /// </summary>
    public static void SetFleetCustomizationData(Record dict)
    {
        foreach (var type in compositions)
        {
            if (dict.GetValueOrDefault(ShortName(type)) is not Record look)
                continue;
            Instance.customizations[type] = new FleetCustomization(look);
            StoredDocument.Write(CustomizationKey(type), Instance.customizations[type].ToDictionary());
        }
    }

    /// <summary>The paint that the player prefers, ship by ship.</summary>
    public static List<object?>? GetPreferredPaintData() =>
        Instance.Blueprints.Where(static ship => ship.PreferredPaintJobShortCode is not null).Select(
            static object? (ship) =>
            {
                var paint = new Record { ["ut"] = (long)ship.UnitType, ["ft"] = (long)ship.FleetType };
                paint.AddIfNotZero("ubuid", ship.UniqueBattleUnitId);
                paint["sc_pj"] = ship.PreferredPaintJobShortCode;
                return paint;
            }).ToList() is { Count: > 0 } paints ? paints : null;

    /// <summary>
    /// Only the ships named in the list are touched, so a ship left out keeps its paint. The
    /// blueprints are saved once, after the whole list.
    /// </summary>
    public static void SetPreferredPaintData(List<object?> paints)
    {
        foreach (var paint in paints.Select(Json.AsRecord))
        {
            Blueprint.SetPreferredPaintJobShortCode(
                UnitRecord.UnitTypeOf(paint), UnitRecord.FleetTypeOf(paint), UnitRecord.UniqueIdOf(paint), UnitRecord.PaintJobOf(paint));
        }
        Instance.Blueprints.Save();
    }

    /// <summary>The placements that the player has saved for a composition. Damaged ones are left out.</summary>
    public static List<FleetSetup> GetFleetSetupList(FleetSetupType fleetSetupType) => StoredDocument.Read(
        ListKey(fleetSetupType), static list => Json.AsList(list).ConvertAll(static setup => new FleetSetup(Json.AsRecord(setup))), static () => [],
        partly: static list => [.. Json.AsList(list).Select(ReadSetup).OfType<FleetSetup>()]);

    /// <summary>
    /// Replaces the whole stored list. Since GetFleetSetupList leaves damaged entries out, writing
    /// back what it returned drops them for good.
    /// </summary>
    public static void SetFleetSetupList(List<FleetSetup> setups, FleetSetupType fleetSetupType) =>
        StoredDocument.Write(ListKey(fleetSetupType), setups.ConvertAll<object?>(static setup => setup.DictionaryData));

    /// <summary>The saved placement that is the same as this one, with its record.</summary>
    public static FleetSetup? GetFleetSetup(FleetSetup setup) => GetFleetSetupList(setup.FleetSetupType).Find(setup.CompareIsSame);

    /// <summary>Counts a match for the saved placement that was used; false when it was none.</summary>
    public static bool IncrementFleetSetupStats(FleetSetup setup, int incWins, int incLosses)
    {
        // Searches the same list that is written back below. GetFleetSetup would read a list of
        // its own, and counting on its result would not change this one.
        var list = GetFleetSetupList(setup.FleetSetupType);
        if (list.Find(saved => saved.CompareIsSame(setup)) is not { } used)
            return false;
        used.Wins += incWins;
        used.Losses += incLosses;
        SetFleetSetupList(list, setup.FleetSetupType);
        return true;
    }

    /// <summary>
    /// Needs CurrentFleetSetupType, which Init sets beforehand. Within the loop the placement comes
    /// first, because a composition without a stored look derives one from its fleet.
    /// </summary>
    void LoadFleets()
    {
        foreach (var type in compositions)
        {
            lastSetups[type] = Load(type);
            customizations[type] = StoredDocument.Read(
                CustomizationKey(type), static look => new FleetCustomization(Json.AsRecord(look)), () => new FleetCustomization(lastSetups[type]));
        }
        CurrentFleetSetup = Load(CurrentFleetSetupType);
    }

    static void Store(FleetSetup setup) => PlayerPrefsWrapper.SetString(PlacementKey(setup.FleetSetupType), setup.JsonData);

    /// <summary>What is stored under a composition's key must be of that composition.</summary>
    static FleetSetup Load(FleetSetupType type)
    {
        // Null stands for nothing stored. The comparison below then fails just as it does for a
        // fleet of another type, and both cases end with the default.
        var stored = StoredDocument.Read(PlacementKey(type), ReadPlacement, static () => null!);
        return stored?.FleetSetupType == type ? stored : FleetSetup.DefaultFleetSetup(type);
    }

    /// <summary>
    /// Throws for a fleet that cannot stand even on the largest board, so that it counts as
    /// unreadable and never becomes the current one.
    /// </summary>
    static FleetSetup ReadPlacement(object? setup)
    {
        var fleet = new FleetSetup(Json.AsRecord(setup));
        return fleet.CanStandOn(Grid.LargestSize)
            ? fleet
            : throw new FormatException("The fleet has other ships than it says, or ships beside the board.");
    }

    /// <summary>
    /// Reads one entry of a partly damaged list. Damage becomes null, which the caller filters out,
    /// so one bad entry does not cost the others; other exceptions pass through.
    /// </summary>
    static FleetSetup? ReadSetup(object? setup)
    {
        try
        {
            return new FleetSetup(Json.AsRecord(setup));
        }
        catch (Exception exception) when (Json.IsDamage(exception))
        {
            Host.Current.Log.Warning($"A saved placement is not readable and is left out: {exception.Message}");
            return null;
        }
    }

    /// <summary>
    /// Types other than Standard and Russian share the Classic slot in memory.
    /// </summary>
    static FleetSetupType SlotOf(FleetSetupType type) => type is FleetSetupType.Standard or FleetSetupType.Russian ? type : FleetSetupType.Classic;
    static string PlacementKey(FleetSetupType type) => "curFleetSetup" + GetSuffixForFleetSetupType(type);
    /// <summary>
    /// Built from the name of the enum member, as in fleetCustomizationStandard, unlike the
    /// suffixes of the other keys. Renaming a member would lose the stored look.
    /// </summary>
    static string CustomizationKey(FleetSetupType type) => "fleetCustomization" + type;
    static string ListKey(FleetSetupType type) => "fleetSetupList" + GetSuffixForFleetSetupType(type);

    /// <summary>
    /// These are the names in the server's record. Everything but Standard and Classic becomes rus,
    /// which is unique only while Russian is the one composition left; a fourth needs a case of its
    /// own.
    /// </summary>
    static string ShortName(FleetSetupType type) => type switch
    {
        FleetSetupType.Standard => "std",
        FleetSetupType.Classic => "clc",
        _ => "rus",
    };
}
