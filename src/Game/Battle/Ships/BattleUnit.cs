using System.Globalization;
using System.Numerics;

namespace Quarvel.Corvane;

/// <summary>A ship on a board. It is made from its record and writes one back; its cells link it to the tiles.</summary>
public abstract partial class BattleUnit : Component
{
    const int MostCells = 6;
    Grid? grid;

    /// <summary>The catalogue's entry of a special ship; an ordinary one has none.</summary>
    BattleUnitData? special;

    protected BattleUnit(UnitType type)
    {
        UnitType = type;
        Connectors = [.. ShipShape.CellsOf(type).Select(cell => new Connector(this, cell))];
        Hitpoints = Connectors.Length;
    }

    /// <summary>Raised once for each ship, in its first frame.</summary>
    public static event Action<BattleUnit>? OnUnitInitDone;

    public UnitType UnitType { get; }
    public FleetType FleetType { get; private set; }
    public Connector[] Connectors { get; }

    /// <summary>The cells that are not hit yet.</summary>
    public int Hitpoints { get; set; }

    /// <summary>The ship's number among those of its kind; 0 where there is only one.</summary>
    public int UnitId { get; private set; }
    public int TurnOfFirstHit { get; set; }
    public string? ShortCodePaintJob { get; set; }
    public UnitModel? Model { get; private set; }
    public int UniqueBattleUnitId => special?.Id ?? 0;
    public bool HasPaintJob => !string.IsNullOrEmpty(ShortCodePaintJob);
    public bool UsesDefaultPaintJob => ShortCodePaintJob == "default";
    public Grid Grid => grid ??= Owner.Parent!.Get<Grid>()!;
    public string Country => FleetType.ToString().ToLowerInvariant();
    public int Size => Math.Min(Connectors.Length, MostCells);
    public int TotalHitpoints => Size;
    public int ConnectedTiles => Connectors.Count(static cell => cell.ConnectedTile is not null);

    public bool IsDestroyedShip => Hitpoints < 1;

    /// <summary>How often the ship is turned counter-clockwise by 90°.</summary>
    public int Quarters => ShipShape.QuartersOf(Pose.Angles.Z);

    public string GetLocalizedUnitTypeName => special?.LocalizedName ?? Texts.Of("unitTypeName_" + UnitType);

    /// <summary>The pause after a ship has gone down.</summary>
    public static float DurationPastPlayerDestroyedUnit =>
        Options.IsLowDisplaySettings ? 0.75f : Options.GameOptions.EnableActionCamView ? 2.5f : 1.5f;

    public void CalculateHitpoints() => Hitpoints = ConnectedTiles;

    public static BattleUnit? Make(UnitType type) => type switch
    {
        UnitType.Battleship => new BUBattleship(),
        UnitType.Carrier => new BUCarrier(),
        UnitType.Cruiser => new BUCruiser(),
        UnitType.Submarine => new BUSubmarine(),
        UnitType.Destroyer => new BUDestroyer(),
        UnitType.PatrolBoat => new BUPatrolBoat(),
        UnitType.SeaFortress => new BUSeaFortress(),
        _ => null,
    };

    /// <summary>Makes a ship of a board from its record; none for a kind that does not exist or a place off the board.</summary>
    public static BattleUnit? CreateUnitFromSetupData(Record record, Grid board)
    {
        if (Make(UnitRecord.UnitTypeOf(record)) is not { } unit)
        {
            Host.Current.Log.Error("No prefabname!");
            return null;
        }
        var (x, y) = UnitRecord.AnchorOf(record);
        if (board.GetTile(new Vector2(x, y)) is not { } tile)
        {
            Host.Current.Log.Error("no tile found!");
            return null;
        }
        unit.UnitId = Math.Max(0, UnitRecord.IdOf(record));
        unit.FleetType = UnitRecord.FleetTypeOf(record);
        unit.special = unit.FindSpecial(UnitRecord.UniqueIdOf(record));
        unit.ShortCodePaintJob = UnitRecord.PaintJobOf(record);
        var holder = new SceneObject(unit.UnitType.ToString(), board.Owner);
        holder.Add(new PickBox
        {
            Center = new Vector3(ShipShape.Middle(unit.UnitType), 0), Size = new Vector3(ShipShape.Size(unit.UnitType), 1),
        });
        holder.Add(unit);
        unit.PutOn(tile, UnitRecord.RotationOf(record));
        return unit;
    }

    /// <summary>Puts the anchor over a tile. Turns are whole quarters.</summary>
    public void PutOn(Tile tile, float rotation)
    {
        var at = tile.Pose.Position;
        Pose.Position = new Vector3(at.X, at.Y, 0);
        Pose.Angles = new Vector3(0, 0, (((int)MathF.Round(rotation / 90) % 4) + 4) % 4 * 90);
    }

    /// <summary>Takes another nation's look, another special ship or another paint.</summary>
    public void SetFleetType(FleetType newFleetType, int uniqueId, bool forceUpdate)
    {
        if (newFleetType == FleetType && uniqueId == UniqueBattleUnitId && !forceUpdate)
            return;
        FleetType = newFleetType;
        special = FindSpecial(uniqueId);
        LoadLook();
    }

    BattleUnitData? FindSpecial(int uniqueId) => uniqueId > 0 ? BattleUnitIndex.Instance.GetData(FleetType, UnitType, uniqueId) : null;

    protected override void Created()
    {
        MakeLook();
        LoadLook();
    }

    protected override void Started() => OnUnitInitDone?.Invoke(this);

    protected override void Destroyed()
    {
        SetIsPlacingActive(false);
        if (ReferenceEquals(DraggedUnit, this))
            DraggedUnit = null;
        if (ReferenceEquals(LastTappedUnit, this))
            LastTappedUnit = null;
    }

    /// <summary>The ship's record as it stands now.</summary>
    public Record FleetSetupData
    {
        get
        {
            var record = new Record();
            if (HasPaintJob)
                record["sc_pj"] = ShortCodePaintJob;
            record.AddIfNotZero("ubuid", UniqueBattleUnitId);
            record["ut"] = (long)UnitType;
            record["ft"] = (long)FleetType;
            record["rot"] = (float)(Quarters * 90);
            record.AddIfNotZero("id", UnitId);
            var (x, y) = Array.Find(Connectors, static cell => cell.Cell == (0, 0))?.ConnectedTile is { } tile ? Place(tile) : FallbackAnchor;
            record["x"] = UnitRecord.Text(x);
            record["y"] = UnitRecord.Text(y);
            record["occpdt"] = Connectors.Where(static cell => cell.ConnectedTile is not null).Select(static object? (cell) =>
            {
                var (column, row) = Place(cell.ConnectedTile!);
                return new Record { ["x"] = UnitRecord.Text(column), ["y"] = UnitRecord.Text(row) };
            }).ToList();
            return record;

            static (int, int) Place(Tile tile) => ((int)tile.GridPosition.X, (int)tile.GridPosition.Y);
        }
    }

    /// <summary>What the record says while the anchor is over no tile.</summary>
    protected abstract (int X, int Y) FallbackAnchor { get; }

    public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"{FleetType} {UnitType} {UnitId}");
}
