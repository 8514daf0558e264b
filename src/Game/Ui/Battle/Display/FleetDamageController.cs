namespace Quarvel.Corvane.Interface;

/// <summary>Which ships of a fleet are still afloat, kind by kind.</summary>
public sealed class FleetDamageController : Component
{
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
        foreach (var type in FleetSetup.DefaultFleetSetup(Composition).ListUnits.Select(UnitRecord.UnitTypeOf).Distinct())
        {
            var holder = Kit.Box(Owner, type.ToString());
            holder.Add(new LayoutItem { PreferredWidth = 0, FlexibleWidth = 1, PreferredHeight = 0, FlexibleHeight = 1 });
            damageModels.Add(holder.Add(new UnitDamageModel { UnitType = type, IsWide = IsColumn }));
        }
    }

    UnitDamageModel? ModelOf(BattleUnit unit) => damageModels.Find(model => model.UnitType == unit.UnitType);
}
