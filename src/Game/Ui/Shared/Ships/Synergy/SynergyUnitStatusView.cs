namespace Quarvel.Corvane.Interface;

/// <summary>Whether a nation's ship sails in the fleet, could do so, or is still to be won.</summary>
public sealed class SynergyUnitStatusView : Component
{
    public static SynergyUnitStatusView Make(SceneObject parent) => Kit.Row(parent, "Synergy").Add(new SynergyUnitStatusView());

    public void Init(SynergyUnit unit, FleetSetup setup)
    {
        foreach (var part in Owner.Children.ToArray())
            part.Destroy();
        var (sign, color, term) = !unit.IsAvailableByPlayer ? (Icon.Lock, Look.Quiet, "Not yet complete")
            : unit.HasSynergy(setup) ? (Icon.Check, Look.Go, "IN YOUR FLEET") : (Icon.Plus, Look.Text, "ADD TO FLEET");
        Kit.Sign(Owner, sign, color).Explained(term);
    }
}
