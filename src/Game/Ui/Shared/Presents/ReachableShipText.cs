namespace Quarvel.Corvane.Interface;

/// <summary>Tells of a ship that the player's universal blueprints complete by now.</summary>
public sealed class ReachableShipText : Component
{
    readonly Label text;

    ReachableShipText(Label text) => this.text = text;

    public static ReachableShipText Make(SceneObject parent)
    {
        var text = Kit.Text(parent, text: "", align: TextAlign.Center, name: "Ship");
        text.Tint = Look.Gain;
        return text.Owner.Add(new ReachableShipText(text));
    }

    /// <summary>Looks for her; where there is none, nothing shows.</summary>
    public void Refresh()
    {
        var ship = ShipPurchase.Nearest;
        Owner.Active = ship is not null;
        if (ship is not null)
            text.Text = Texts.Of(
                "Windows/Your blueprints complete a ship", ("ship", ship.GetLocalizedUnitTypeName()), ("nation", ship.GetLocalizedFleetTypeName()));
    }

    protected override void Created() => this.Follow(FreeBlueprintCurrency.Balance, _ => Refresh());
}
