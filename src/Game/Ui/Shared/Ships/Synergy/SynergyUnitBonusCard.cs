using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>A nation's ship beside the others of her flag: the player completes her here, lets her sail, and takes that back.</summary>
public sealed class SynergyUnitBonusCard : Component
{
    public const float Height = 140;
    Picture perspective = null!;
    SceneObject foot = null!;
    (FleetType FleetType, int Id)? previous;

    public required SynergyUnit Unit { get; init; }
    public required FleetSetupType Composition { get; init; }

    protected override void Created()
    {
        Owner.Add(new Plate { Image = Plates.Card, Reach = Plates.Shadow, TakesTouches = true });
        perspective = Kit.Picture(Owner, null, name: "Perspective");
        perspective.Owner.Element!.Fill(24, 38, 24, 36);
        var name = Kit.Subtitle(Owner, "unitTypeName_" + Unit.UnitType);
        (name.Wraps, name.Overflow) = (false, TextOverflow.Shrink);
        name.Owner.Element!.Place(new(0, 1), Vector2.One, new(0.5f, 1), new(0, -8), new(-28, 28));
        foot = Kit.Row(Owner, "Foot");
        foot.Element!.Place(default, new(1, 0), new(0.5f, 0), new(0, 8), new(-24, Look.TouchHeight));
        (foot.Get<Row>()!.Stretches, foot.Get<Row>()!.Align) = (false, default);
        Refresh();
    }

    Blueprint Ship => Profile.GetBlueprint(Unit.UnitType, Unit.FleetType, 0) ?? new Blueprint(Unit.UnitType, Unit.FleetType);

    /// <summary>Of several ships of a kind the first one changes.</summary>
    int Place => PaintJobManager.GetDefaultUnitIdForPaintJob(Composition, Unit.UnitType);

    void Refresh()
    {
        foreach (var part in foot.Children.ToArray())
            part.Destroy();
        var ship = Ship;
        perspective.Image = ship.Draw((int)(160 * (Owner.Element!.Canvas?.Scale ?? 1)));
        var state = Kit.Note(foot, name: "State", text: ship.IsCompleted
            ? Texts.Of("Level {level}", ("level", ship.Experience.Level))
            : Texts.Of("{count} of {max}", ("count", QVHelper.GetScoreFormat(ship.DisplayAmount)), ("max", QVHelper.GetScoreFormat(ship.MaxAmount)))).Sized(0, share: 1);
        state.Wraps = false;
        var fleet = Profile.GetCurrentFleetSetup(Composition);
        var isSailing = Unit.HasSynergy(fleet);
        if (ShipPurchase.IsWithinReach(ship))
            Button(Icon.Lock, () => ShipPurchase.Ask(ship, this.WhileAlive<Blueprint>(_ => Refresh())), "COMPLETE");
        else if (isSailing && previous is not null)
            Button(Icon.Back, Undo, "Windows/UNDO");
        else if (!isSailing && ship.IsCompleted)
            Button(Icon.Plus, Add, "ADD TO FLEET");
        else
            SynergyUnitStatusView.Make(foot).Init(Unit, fleet);

        void Button(Icon icon, Action clicked, string term) => Kit.SquareButton(foot, icon, clicked, $"{icon}").Explained(term);

        void Add()
        {
            var sailing = Profile.GetFleetCustomization(Composition)!.GetUnitCustomization(Unit.UnitType, Place)!;
            previous = (sailing.FleetType, sailing.UniqueBattleUnitId);
            Equip(Unit.FleetType, 0);
        }

        void Undo()
        {
            var (fleet, id) = previous!.Value;
            previous = null;
            Equip(fleet, id);
        }

        void Equip(FleetType fleet, int id)
        {
            ShipLooks.Equip(Composition, Unit.UnitType, Place, fleet, id);
            Tracker.Instance.OnUnitChanged("BlueprintView");
            Refresh();
        }
    }
}
