using Quarvel.Corvane.Customization;

namespace Quarvel.Corvane.Interface;

/// <summary>A nation's ship that strengthens the fleet: the player unlocks it here, lets it sail, and takes it back.</summary>
public sealed class SynergyUnitBonusCard : Component
{
    const float Height = 190;
    Picture perspective = null!;
    SceneObject buttons = null!;
    (FleetType FleetType, int Id)? previous;

    public required SynergyUnit Unit { get; init; }
    public required FleetSetupType Composition { get; init; }

    public static SynergyUnitBonusCard Make(SceneObject parent, SynergyUnit unit, FleetSetupType composition) =>
        Kit.Card(parent, height: Height, name: unit.ShortCode).Add(new SynergyUnitBonusCard { Unit = unit, Composition = composition });

    protected override void Created()
    {
        var title = Kit.Row(Owner, "Title");
        Kit.Subtitle(title, "unitTypeName_" + Unit.UnitType).Sized(0, share: 1).Wraps = false;
        if (Unit.FleetType != FleetType.Neutral)
            Kit.Picture(title, QVHelper.GetCountryFlag(Blueprint.GetCountryCodeForFleet(Unit.FleetType)!), 27, 18, "Flag");
        perspective = Kit.Picture(Owner, null, height: 64, name: "Perspective");
        Ship.LoadPerspectiveSprite(image => perspective.Alive()?.Image = image);
        buttons = Kit.Row(Owner, "Buttons");
        Refresh();
    }

    Blueprint Ship => Profile.GetBlueprint(Unit.UnitType, Unit.FleetType, 0) ?? new Blueprint(Unit.UnitType, Unit.FleetType);

    UnitCustomization? Place => Profile.GetFleetCustomization(Composition)?.GetUnitCustomization(Unit.UnitType, 0);

    /// <summary>Where the composition has no such ship, there is nothing to do.</summary>
    void Refresh()
    {
        foreach (var part in buttons.Children.ToArray())
            part.Destroy();
        Kit.Figure(buttons, $"+{SynergyUnit.BonusInPercent} %", name: "Bonus").Sized(0, share: 1);
        Owner.GetOrAdd<ElementGroup>().Opacity = Place is null ? 0.2f : 1;
        perspective.Tint = Unit.IsAvailableByPlayer ? Rgba.White : Look.Line;
        if (Place is not { } place)
            return;
        if (!Unit.IsAvailableByPlayer)
            Kit.SquareButton(buttons, Icon.Lock, () => ShipPurchase.Ask(Ship, this.WhileAlive<Blueprint>(_ => Refresh())), "Unlock");
        else if ((place.FleetType, place.UniqueBattleUnitId) != (Unit.FleetType, 0))
            Kit.SquareButton(buttons, Icon.Plus, Add, "Add");
        else if (previous is null)
            Kit.Sign(buttons, Icon.Check, Look.Go);
        else
            Kit.SquareButton(buttons, Icon.Back, Undo, "Undo");
    }

    void Add()
    {
        previous = (Place!.FleetType, Place.UniqueBattleUnitId);
        ShipLooks.Equip(Composition, Unit.UnitType, 0, Unit.FleetType, 0);
        Refresh();
    }

    void Undo()
    {
        ShipLooks.Equip(Composition, Unit.UnitType, 0, previous!.Value.FleetType, previous.Value.Id);
        previous = null;
        Refresh();
    }
}
