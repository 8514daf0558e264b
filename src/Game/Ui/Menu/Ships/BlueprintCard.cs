using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>A ship in a list. What shines on it is the button that completes the ship now.</summary>
sealed class BlueprintCard : Component
{
    public const float Height = 150;
    const int PictureWidth = 280;
    Picture picture = null!;
    Label textState = null!;
    TwoStepProgressBar bar = null!;
    NormalButton buttonComplete = null!;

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
        textState = Kit.Note(Owner, text: "", name: "State");
        textState.Wraps = false;
        textState.Owner.Element!.Place(default, new(1, 0), new(0.5f, 0), new(0, 18), new(-20, 20));
        bar = Kit.Bar(Owner, 8);
        bar.Owner.Element!.Place(default, new(1, 0), new(0.5f, 0), new(0, 9), new(-20, 8));
        buttonComplete = Kit.PrimaryButton(Owner, clicked: () => ShipPurchase.Ask(Ship, this.WhileAlive<Blueprint>(Take)), text: "", name: "Complete");
        buttonComplete.Owner.Element!.Place(default, new(1, 0), new(0.5f, 0), new(0, 5), new(-10, 36));
        buttonComplete.Title!.Style = Look.Control with { Size = 17 };
        buttonComplete.Title.Owner.Element!.Fill(4, 2, 4, 2);
        Kit.Badge(Owner, new BadgeCompletedBlueprint(Ship) { IsWatchedOnView = true });
        Refresh();
    }

    /// <summary>Only cards in view hold a picture.</summary>
    protected override void Enabled() => picture?.Image = Ship.Draw(PictureWidth);

    protected override void Disabled() => picture?.Image = null;

    void Take(Blueprint completed)
    {
        Ship = completed;
        Refresh();
        Enabled();
    }

    void Refresh()
    {
        var isWithinReach = ShipPurchase.IsWithinReach(Ship);
        buttonComplete.Owner.Active = isWithinReach;
        buttonComplete.SetTitle(Texts.Of("COMPLETE {amount}", ("amount", Ship.RemainingBlueprints)));
        (bar.Owner.Active, textState.Owner.Active) = (!isWithinReach, !isWithinReach);
        textState.Text = Ship.IsCompleted
            ? Texts.Of("Level {level}", ("level", Ship.Experience.Level))
            : Texts.Of("{count} of {max}", ("count", Ship.DisplayAmount), ("max", Ship.MaxAmount));
        bar.SetBars(Ship.IsCompleted ? Ship.Experience.FillValue : Ship.DisplayAmount / (float)Ship.MaxAmount, 0);
    }
}
