using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>A ship in a list. What shines on it is the button that completes the ship now.</summary>
sealed class BlueprintCard : Component
{
    public const float Height = 150;
    const float PictureWidth = 156;
    Picture picture = null!;
    SceneObject? foot;

    public required Blueprint Ship { get; set; }
    public required Action<Blueprint> Chosen { get; init; }

    protected override void Created()
    {
        Owner.Add(new Plate { Image = Plates.Card, Reach = Plates.Shadow, TakesTouches = true });
        Owner.Add(new Button()).Clicked += () => Chosen(Ship);
        picture = Kit.Picture(Owner, null, name: "Ship");
        picture.Owner.Element!.Fill(6, 62, 6, 4);
        var name = Kit.Caption(Owner, text: Ship.GetLocalizedUnitTypeName(), name: "Name");
        (name.Wraps, name.Overflow) = (false, TextOverflow.Shrink);
        name.Owner.Element!.Place(default, new(1, 0), new(0.5f, 0), new(-17, 40), new(-54, 20));
        if (Ship.FleetType != FleetType.Neutral)
        {
            var flag = Kit.Picture(Owner, QVHelper.GetCountryFlag(Ship.CountryCode!), name: "Flag");
            flag.Owner.Element!.Place(new(1, 0), new(1, 0), new(1, 0), new(-10, 42), new(27, 18));
        }
        BuildFoot();
        if (Ship.IsNewShip)
        {
            // Whole within the card: the next one lies over whatever stands out.
            var badge = Kit.Badge(Owner, new BadgeCompletedBlueprint(Ship) { IsWatchedOnView = true });
            (badge.Owner.Element!.Pivot, badge.Owner.Element.Position) = (Vector2.One, new(-6));
        }
    }

    /// <summary>Only cards in view hold a picture.</summary>
    protected override void Enabled() => picture.Image = Ship.Draw((int)(PictureWidth * (Owner.Element!.Canvas?.Scale ?? 1)));

    protected override void Disabled() => picture.Image = null;

    void BuildFoot()
    {
        foot.Alive()?.Destroy();
        foot = Kit.Box(Owner, "Foot");
        foot.Element!.Place(default, new(1, 0), new(0.5f, 0), new(0, 5), new(-10, 36));
        if (ShipPurchase.IsWithinReach(Ship))
        {
            var price = Texts.Of("COMPLETE {amount}", ("amount", Ship.RemainingBlueprints));
            var button = Kit.PrimaryButton(foot, clicked: () => ShipPurchase.Ask(Ship, this.WhileAlive<Blueprint>(Take)), text: price, name: "Complete");
            button.Owner.Element!.Fill(0, 0, 0, 5);
            button.Title!.Style = Look.Control with { Size = 17 };
            button.Title.Owner.Element!.Fill(4, 2, 4, 2);
            return;
        }
        var (state, share) = Ship.IsCompleted
            ? (Texts.Of("Level {level}", ("level", Ship.Experience.Level)), Ship.Experience.FillValue)
            : (Texts.Of("{count} of {max}", ("count", Ship.DisplayAmount), ("max", Ship.MaxAmount)), Ship.DisplayAmount / (float)Ship.MaxAmount);
        var words = Kit.Note(foot, text: state, name: "State");
        words.Wraps = false;
        words.Owner.Element!.Fill(5, 13, 5, 3);
        Bar("Track", Look.Ink, 1);
        Bar("Bar", Ship.IsCompleted ? Look.Gold : Look.Foam, share);

        void Bar(string name, Rgba color, float filled)
        {
            var bar = Kit.Box(foot, name).Add(new Picture { Tint = color, Mode = PictureMode.FilledFromLeft, Filled = filled });
            bar.Owner.Element!.Place(default, new(1, 0), new(0.5f, 0), new(0, 5), new(-10, 5));
        }
    }

    void Take(Blueprint completed)
    {
        Ship = completed;
        BuildFoot();
        Enabled();
    }
}
