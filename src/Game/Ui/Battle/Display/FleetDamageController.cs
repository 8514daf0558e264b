using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>Which ships of a fleet are still afloat, kind by kind.</summary>
public sealed class FleetDamageController : Component
{
    /// <summary>In cells: it keeps the rows apart, and gives those of one cell the height of their figure.</summary>
    const float RoomForFigure = 0.4f;
    readonly List<UnitDamageModel> damageModels = [];

    public required FleetSetupType Composition { get; init; }

    /// <summary>Whether the kinds stand below each other.</summary>
    public bool IsColumn { get; init; }

    /// <summary>Counts the ships that this player still has to sink.</summary>
    public void SetDamageModels(Player? player)
    {
        damageModels.ForEach(static model => model.Reset());
        foreach (var unit in player?.Opponent?.ListUnits ?? [])
        {
            if (!unit.IsDestroyedShip)
                ModelOf(unit)?.AddUnit();
        }
    }

    public void SetDamageModelDestroyed(BattleUnit unit) => ModelOf(unit)?.DestroyUnit();

    protected override void Created()
    {
        var kinds = FleetSetup.DefaultFleetSetup(Composition).ListUnits.Select(UnitRecord.UnitTypeOf).Distinct().ToList();
        var most = new Vector2(kinds.Max(static kind => ShipPlan.SizeOf(kind).X), kinds.Max(static kind => ShipPlan.SizeOf(kind).Y));
        foreach (var type in kinds)
        {
            var size = ShipPlan.SizeOf(type);
            var holder = Kit.Box(Owner, type.ToString());
            // Each kind gets room for its cells, so that a cell is as large on all of them.
            holder.Add(new LayoutItem
            {
                PreferredWidth = 0, FlexibleWidth = IsColumn ? 1 : size.X,
                PreferredHeight = 0, FlexibleHeight = IsColumn ? size.Y + RoomForFigure : 1,
            });
            damageModels.Add(holder.Add(new UnitDamageModel
            {
                UnitType = type, IsWide = IsColumn, Room = IsColumn ? most with { Y = size.Y + RoomForFigure } : most with { X = size.X },
            }));
        }
    }

    UnitDamageModel? ModelOf(BattleUnit unit) => damageModels.Find(model => model.UnitType == unit.UnitType);
}
