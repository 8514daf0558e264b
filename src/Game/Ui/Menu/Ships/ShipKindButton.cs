namespace Quarvel.Corvane.Interface;

/// <summary>A kind of ship by its outline, with how much the player has of the nation's one.</summary>
sealed class ShipKindButton : Component
{
    const float BarHeight = 3;
    Plate plate = null!;
    Picture outline = null!;
    Picture bar = null!;
    BadgeSum badge = null!;

    public void Show(Blueprint ship, bool isChosen)
    {
        plate.Image = isChosen ? Plates.CardChosen : Plates.Card;
        outline.Image = ship.GetSideSilhouette();
        outline.Tint = ship.IsCompleted ? Look.Text : isChosen ? Look.Foam : Look.Foam.WithAlpha(0.55f);
        bar.Filled = ship.IsCompleted ? 1 : ship.DisplayAmount / (float)ship.MaxAmount;
        bar.Tint = ship.IsCompleted ? Look.Gold : Look.Foam;
        (badge.UnitType, badge.FleetType) = (ship.UnitType, ship.FleetType);
    }

    protected override void Created()
    {
        plate = Owner.Add(new Plate { Reach = Plates.Shadow, TakesTouches = true });
        outline = Kit.Picture(Owner, null, name: "Outline");
        outline.Owner.Element!.Fill(4, 13, 4, 3);
        var track = Kit.Box(Owner, "Track").Add(new Picture { Tint = Look.Ink.WithAlpha(0.8f) });
        track.Owner.Element!.Place(default, new(1, 0), new(0.5f, 0), new(0, 8), new(-20, BarHeight));
        bar = Kit.Box(track.Owner, "Bar").Add(new Picture { Mode = PictureMode.FilledFromLeft });
        badge = Kit.Badge(Owner, new BadgeSum { CompletedBlueprints = true, NewPaintJobs = true, ShipWithinReach = true });
    }
}
