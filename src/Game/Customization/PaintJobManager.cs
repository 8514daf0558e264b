namespace Quarvel.Corvane.Customization;

/// <summary>The coats of paint that the player owns for each ship, and those among them at which he has not looked.</summary>
public static class PaintJobManager
{
    const string UnsentKey = "syncPaintJobs";
    static PaintJobInventory? owned;
    static PaintJobInventory? unseen;

    /// <summary>Raised when a ship has got another coat.</summary>
    public static event Action? Added;

    /// <summary>Raised when one has come, and when the player has looked at one.</summary>
    public static event Action? NewPaintJobsChanged;

    public static PaintJobInventory Owned => owned ??= new PaintJobInventory("paintjobs");
    public static PaintJobInventory New => unseen ??= new PaintJobInventory("n_paintjobs");

    /// <summary>Whether the server has yet to hear of a coat.</summary>
    public static bool IsSyncData { get => PlayerPrefsWrapper.GetBool(UnsentKey); set => PlayerPrefsWrapper.SetBool(UnsentKey, value); }

    public static IReadOnlyList<string> GetAllPaintJobIds() => [.. PaintJobCode.All.Select(static code => code.ToString())];

    /// <summary>The caller saves.</summary>
    public static void AddPaintJobId(UnitType unitType, FleetType fleetType, int uniqueBattleUnitId, string shortCode, bool isNew)
    {
        if (!Owned.Add(unitType, fleetType, uniqueBattleUnitId, shortCode))
        {
            Host.Current.Log.Warning("List already contains PaintJob: " + shortCode);
            return;
        }
        if (isNew)
            New.Add(unitType, fleetType, uniqueBattleUnitId, shortCode);
        IsSyncData = true;
        Added?.Invoke();
        NewPaintJobsChanged?.Invoke();
    }

    /// <summary>Its nation's own paint has every ship.</summary>
    public static bool HasPaintJobUnlocked(UnitType unitType, FleetType fleetType, int uniqueBattleUnitId, string? shortCode) =>
        shortCode is null or "" or PaintJobCode.Default ||
        Owned.Of(unitType, fleetType, uniqueBattleUnitId).Contains(PaintJobCode.Normalize(shortCode));

    /// <summary>The first place of a kind of ship in a composition: where there are several, some count from 1.</summary>
    public static int GetDefaultUnitIdForPaintJob(FleetSetupType composition, UnitType unitType) => (composition, unitType) switch
    {
        (FleetSetupType.Classic or FleetSetupType.Russian, UnitType.Destroyer) or (FleetSetupType.Russian, UnitType.PatrolBoat) => 1,
        _ => 0,
    };

    public static void RemoveNewPaintJob(UnitType unitType, FleetType fleetType, int uniqueBattleUnitId, string shortCode)
    {
        if (New.Remove(unitType, fleetType, uniqueBattleUnitId, shortCode))
            SaveNew();
    }

    public static void RemoveAllNewPaintJobs(UnitType unitType, FleetType fleetType, int uniqueBattleUnitId)
    {
        New.Clear(unitType, fleetType, uniqueBattleUnitId);
        SaveNew();
    }

    public static void ClearNewPaintJobs()
    {
        New.Clear();
        SaveNew();
    }

    /// <summary>For the next account.</summary>
    public static void Forget()
    {
        Owned.Replace([]);
        New.Replace([]);
        IsSyncData = false;
    }

    public static void Save()
    {
        owned?.Save();
        unseen?.Save();
    }

    static void SaveNew()
    {
        New.Save();
        NewPaintJobsChanged?.Invoke();
    }
}
