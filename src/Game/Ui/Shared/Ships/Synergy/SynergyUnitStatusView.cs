namespace Quarvel.Corvane.Interface;

/// <summary>Whether a ship strengthens the fleet, could do so, or is still to be won.</summary>
public sealed class SynergyUnitStatusView : Component
{
    /// <summary>Names the ship and its bonus beside the sign.</summary>
    public bool IsExtended { get; init; }

    public static SynergyUnitStatusView Make(SceneObject parent, bool isExtended = false) =>
        Kit.Row(parent, "Synergy").Add(new SynergyUnitStatusView { IsExtended = isExtended });

    public void Init(SynergyUnit unit, FleetSetup setup)
    {
        foreach (var part in Owner.Children.ToArray())
            part.Destroy();
        var (sign, color) = !unit.IsAvailableByPlayer ? (Icon.Lock, Look.Quiet) : unit.HasSynergy(setup) ? (Icon.Check, Look.Go) : (Icon.Plus, Look.Text);
        Kit.Sign(Owner, sign, color, 24);
        if (!IsExtended)
            return;
        if (unit.FleetType != FleetType.Neutral)
            Kit.Picture(Owner, QVHelper.GetCountryFlag(Blueprint.GetCountryCodeForFleet(unit.FleetType)!), 27, 18, "Flag");
        Kit.Entry(Owner, "unitTypeName_" + unit.UnitType, name: "Name").Tint = color;
        Kit.Entry(Owner, text: $"+{SynergyUnit.BonusInPercent} %", name: "Bonus").Tint = color;
    }
}
