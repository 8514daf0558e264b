namespace Quarvel.Corvane.Interface;

/// <summary>A ship that could take the place of another one.</summary>
sealed class UnitListEntry : Component
{
    public const float Height = 92;
    const int PictureWidth = 300;

    public required Blueprint Blueprint { get; set; }

    /// <summary>Whether it sails there now.</summary>
    public required bool IsSelected { get; init; }
    public required Action<Blueprint> Selected { get; init; }

    protected override void Created()
    {
        Kit.DressEntry(Owner);
        if (IsSelected)
            Owner.Get<Plate>()!.Image = Plates.CardChosen;
        Build();
        Owner.Add(new Button()).Clicked += () =>
        {
            if (Blueprint.IsCompleted && !IsSelected)
                Selected(Blueprint);
        };
    }

    void Build()
    {
        Kit.Picture(Owner, Blueprint.Draw(PictureWidth), 136, 68, "Ship");
        var texts = Kit.Column(Owner, "Texts", 4).Sized(0, share: 1);
        var title = Kit.Row(texts, "Title", 28);
        if (Blueprint.FleetType != FleetType.Neutral)
            Kit.Picture(title, QVHelper.GetCountryFlag(Blueprint.CountryCode!), 30, 20, "Flag");
        var name = Kit.Subtitle(title, text: Blueprint.IsUnique ? Blueprint.GetLocalizedUnitTypeName() : Blueprint.GetLocalizedFleetTypeName(),
            name: "Name").Sized(0, share: 1);
        (name.Wraps, name.Overflow) = (false, TextOverflow.Shrink);
        var bar = Kit.Bar(texts, 10);
        var state = Kit.Note(texts, text: "", name: "State");
        state.Wraps = false;
        if (Blueprint.IsCompleted)
        {
            state.Text = Texts.Of("Level {level}", ("level", Blueprint.Experience.Level)) + " · " + Blueprint.Experience.CurrentState + " XP";
            bar.SetBars(Blueprint.Experience.FillValue, 0);
            Kit.SquareButton(Owner, Icon.Paint, () => PaintJobWindow.ShowWindow(Blueprint, WindowPriority.Alert), "Paint").Explained("Windows/PAINT");
        }
        else
        {
            state.Text = Texts.Of("Windows/{amount} of {all} blueprints", ("amount", Blueprint.DisplayAmount), ("all", Blueprint.MaxAmount));
            bar.SetBars(Blueprint.DisplayAmount / (float)Blueprint.MaxAmount, 0);
            AddPrice();
        }
        Kit.Badge(Owner, new BadgeSum
        {
            NewPaintJobs = true, CompletedBlueprints = true, FleetType = Blueprint.FleetType, UnitType = Blueprint.UnitType,
            UniqueBattleUnitId = Blueprint.UniqueBattleUnitId,
        }).Owner.Element!.Position = new(-14, -14); // the list would cut it off at the corner
    }

    void AddPrice()
    {
        if (!ShipPurchase.IsWithinReach(Blueprint))
            return;
        var price = Texts.Of("COMPLETE {amount}", ("amount", Blueprint.RemainingBlueprints));
        var button = Kit.PrimaryButton(Owner, clicked: () => ShipPurchase.Ask(Blueprint, this.WhileAlive<Blueprint>(Renew)), text: price,
            name: "Complete").Sized(190);
        button.Owner.Get<LayoutItem>()!.FlexibleWidth = 0;
    }

    void Renew(Blueprint completed)
    {
        Blueprint = completed;
        foreach (var part in Owner.Children.ToArray())
            part.Destroy();
        Build();
    }
}
