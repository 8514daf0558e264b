using System.Globalization;
using System.Numerics;

namespace Quarvel.Corvane;

public sealed partial class Grid
{
    FleetSetupType composition = FleetSetupType.Standard;

    /// <summary>Raised when a fleet has taken its places.</summary>
    public static event Action<FleetSetup>? On_FleetSetupSelected;

    /// <summary>The last placement that kept all rules.</summary>
    public FleetSetup? LastValidFleetSetup { get; private set; }

    IEnumerable<BattleUnit> ActiveUnits => UnitsOf(includeInactive: false);

    IEnumerable<BattleUnit> UnitsOf(bool includeInactive) =>
        Owner.Children.Where(child => includeInactive || child.Active).Select(static child => child.Get<BattleUnit>()).OfType<BattleUnit>();

    protected override void Enabled() => BattleUnit.OnUnitFinishedPlacing += CheckAfterPlacing;
    protected override void Disabled() => BattleUnit.OnUnitFinishedPlacing -= CheckAfterPlacing;

    /// <summary>Only for its own ships: a check shows them, and the other board may hide its fleet.</summary>
    void CheckAfterPlacing(BattleUnit unit)
    {
        if (ReferenceEquals(unit.Grid, this))
            CheckGridRuleCompliance();
    }

    /// <summary>Makes the ships of a setup. A fleet that cannot stand here gives way to the default one.</summary>
    public void CreateAndPlaceFleet(FleetSetup setup, List<BattleUnit>? addList)
    {
        setup.FixInvalidUnitsForFleetSetupType(boardSize: GridSize);
        composition = setup.FleetSetupType;
        foreach (var record in setup.ListUnits)
        {
            if (BattleUnit.CreateUnitFromSetupData(record, this) is not { } unit)
                continue;
            ConnectConnectorsWithTiles(unit);
            addList?.Add(unit);
        }
        CheckFleetSetup();
        if (IsCurrentSetupValid())
            LastValidFleetSetup = setup;
        On_FleetSetupSelected?.Invoke(setup);
    }

    /// <summary>Moves the ships that are here to the places of a setup.</summary>
    public void PlaceFleet(FleetSetup setup, bool isLocalPlayer, bool keepInBounds)
    {
        setup.FixInvalidUnitsForFleetSetupType();
        foreach (var record in setup.ListUnits)
        {
            if (GetBattleUnitInGrid(UnitRecord.UnitTypeOf(record), UnitRecord.IdOf(record)) is not { } unit)
            {
                Host.Current.Log.Error($"{UnitRecord.UnitTypeOf(record)} not found in grid!");
                continue;
            }
            var (x, y) = UnitRecord.AnchorOf(record);
            PlaceUnit(unit, new Vector2(x, y), UnitRecord.RotationOf(record), keepInBounds);
        }
        CheckFleetSetup();
        if (!isLocalPlayer)
            return;
        if (IsCurrentSetupValid())
            LastValidFleetSetup = setup;
        On_FleetSetupSelected?.Invoke(setup);
    }

    /// <summary>Puts a ship's anchor on a tile; a place off the board takes the nearest one.</summary>
    public void PlaceUnit(BattleUnit unit, Vector2 gridPosition, float rotation, bool keepInBounds)
    {
        var place = Vector2.Clamp(gridPosition, Vector2.Zero, new Vector2(GridSize - 1));
        unit.PutOn(GetTile(place)!, rotation);
        if (keepInBounds || RemoteConfigManager.PlaceUnitAlwaysKeepInBounds)
            unit.KeepUnitInBounds();
        ConnectConnectorsWithTiles(unit);
    }

    /// <summary>A cell belongs to the tile whose middle it meets; one that meets none loses its old tile.</summary>
    public void ConnectConnectorsWithTiles(BattleUnit unit)
    {
        var anchor = new Vector2(unit.Pose.Position.X, unit.Pose.Position.Y) - GridStartPos;
        var (column, row) = (anchor.X / TileSize, -anchor.Y / TileSize);
        foreach (var cell in unit.Connectors)
        {
            var (x, y) = ShipShape.Turned(cell.Cell, unit.Quarters);
            var (atX, atY) = (column + x, row + y);
            var (tileX, tileY) = ((int)MathF.Round(atX), (int)MathF.Round(atY));
            var meets = MathF.Abs(atX - tileX) <= ReachOfCell && MathF.Abs(atY - tileY) <= ReachOfCell;
            cell.Connect(meets ? GetTile(new Vector2(tileX, tileY)) : null);
        }
    }

    const float ReachOfCell = 0.2f;

    public void PlaceFleetWithLastValidSetup()
    {
        if (LastValidFleetSetup is { } setup)
            PlaceFleet(setup, isLocalPlayer: true, keepInBounds: false);
        if (LastValidFleetSetup is null || !IsCurrentSetupValid())
            PlaceFleetRandom();
    }

    /// <summary>Shows each ship as it stands: those that break a rule are red.</summary>
    public void CheckFleetSetup()
    {
        foreach (var tile in Tiles)
            tile.DropGoneUnits();
        foreach (var unit in ActiveUnits)
            unit.SetIsInvalidPosition(!IsUnitPositionValid(unit));
    }

    public bool IsUnitPositionValid(BattleUnit unit) =>
        Array.TrueForAll(unit.Connectors, static cell => cell.ConnectedTile is { } tile && tile.UnitCount() <= 1) &&
        RSExtensionKeepDistance.IsUnitPositionValid(unit, this);

    public List<BattleUnit> GetInvalidSetupUnits() => [.. ActiveUnits.Where(unit => !IsUnitPositionValid(unit))];
    public bool IsCurrentSetupValid() => ActiveUnits.All(IsUnitPositionValid);

    public void CheckGridRuleCompliance()
    {
        CheckFleetSetup();
        if (IsCurrentSetupValid())
            LastValidFleetSetup = GetFleetSetup();
    }

    /// <summary>Whether the ships cover the tiles that a setup says they do.</summary>
    public bool IsSetupOccupationSame(FleetSetup setup)
    {
        foreach (var record in setup.ListUnits)
        {
            if (record.GetValueOrDefault("occpdt") is not List<object?> places)
            {
                Constants.LogDebug("There are no occupied tiles in the data");
                continue;
            }
            foreach (var place in places.OfType<Record>())
            {
                var (x, y) = UnitRecord.AnchorOf(place);
                if (GetTile(new Vector2(x, y))?.GetOccupyingUnit() is not { } unit || unit.UnitType != UnitRecord.UnitTypeOf(record) ||
                    unit.UnitId != UnitRecord.IdOf(record))
                    return false;
            }
        }
        return true;
    }

    public bool IsTileDoubleUsed()
    {
        var used = new HashSet<Tile>();
        return ActiveUnits.SelectMany(static unit => unit.Connectors).Any(cell => cell.ConnectedTile is { } tile && !used.Add(tile));
    }

    public BattleUnit? GetBattleUnitInGrid(UnitType unitType, int id) =>
        ActiveUnits.FirstOrDefault(unit => unit.UnitType == unitType && unit.UnitId == id);

    /// <summary>The ships as they stand now, as a new setup. A match may have others than the player has chosen for the next one.</summary>
    public FleetSetup GetFleetSetup()
    {
        var setup = FleetSetup.CreateEmpty();
        setup.FleetSetupType = composition;
        setup.ListUnits.AddRange(UnitsOf(includeInactive: true).Select(static unit => unit.FleetSetupData));
        return setup;
    }

    public void DeleteCurrentFleet()
    {
        foreach (var unit in UnitsOf(includeInactive: true).ToArray())
        {
            foreach (var cell in unit.Connectors)
                cell.Connect(null);
            unit.Owner.Destroy();
        }
    }

    /// <summary>Gives the ships the nation and paint of a setup, where they stand.</summary>
    public void UpdateUnits(FleetSetup setup)
    {
        foreach (var record in setup.ListUnits)
        {
            if (GetBattleUnitInGrid(UnitRecord.UnitTypeOf(record), UnitRecord.IdOf(record)) is not { } unit)
            {
                Host.Current.Log.Error(string.Create(CultureInfo.InvariantCulture, $"{UnitRecord.UnitTypeOf(record)} {UnitRecord.IdOf(record)} not found in grid!"));
                continue;
            }
            var isRepainted = (unit.ShortCodePaintJob ?? "") != (UnitRecord.PaintJobOf(record) ?? "");
            unit.ShortCodePaintJob = UnitRecord.PaintJobOf(record);
            unit.SetFleetType(UnitRecord.FleetTypeOf(record), UnitRecord.UniqueIdOf(record), isRepainted);
        }
    }
}
