namespace Quarvel.Corvane.Interface;

/// <summary>The ships of one nation, and which of them sail in the player's fleet. Here a fleet comes under one flag.</summary>
public sealed class SynergyUnitBonusOverview : Window<SynergyUnitBonusOverview, SynergyUnitBonusOverview.Nation>
{
    const float CardWidth = 200;
    static readonly UnitType[] kinds =
        [UnitType.Battleship, UnitType.Carrier, UnitType.Cruiser, UnitType.Submarine, UnitType.Destroyer, UnitType.PatrolBoat];
    Picture imageFlag = null!;
    Label textNation = null!;
    Label textTotal = null!;
    RowList synergyBonusCards = null!;

    public SynergyUnitBonusOverview() => ReferenceWidthLandscape = 800;

    public static void ShowWindow(FleetType fleet) => Open(new Nation(fleet), WindowPriority.None);

    protected override void Build()
    {
        var body = BuildBody(WindowSize.MediumLarge);
        var header = Kit.Row(body, "Header", 40);
        imageFlag = Kit.Picture(header, null, 42, 28, "Flag");
        textNation = Kit.Headline(header, text: "", name: "Nation");
        textNation.Wraps = false;
        textTotal = Kit.Note(header, text: "", align: TextAlign.Right, name: "Total").Sized(0, share: 1);
        MainList = synergyBonusCards = Kit.Rows(body, spacing: Look.Gap, cellWidth: CardWidth);
        BuildButtons(body, count: 0);
        Profile.On_UnitFleetTypesInFleetSetupChanged += ShowTotal;
    }

    protected override void Destroyed()
    {
        Profile.On_UnitFleetTypesInFleetSetupChanged -= ShowTotal;
        base.Destroyed();
    }

    protected override void Fill(Nation request)
    {
        imageFlag.Owner.Active = request.Fleet != FleetType.Neutral;
        imageFlag.Image = QVHelper.GetCountryFlag(Blueprint.GetCountryCodeForFleet(request.Fleet)!);
        textNation.Text = Blueprint.GetLocalizedFleetTypeName(request.Fleet);
        synergyBonusCards.Clear();
        synergyBonusCards.Add(Ships, static (row, ship) =>
            row.Add(new SynergyUnitBonusCard { Unit = ship, Composition = Profile.Instance.CurrentFleetSetupType }), SynergyUnitBonusCard.Height);
        ShowTotal(Profile.Instance.CurrentFleetSetup);
    }

    /// <summary>Those for which the fleet has a place.</summary>
    IEnumerable<SynergyUnit> Ships =>
        kinds.Where(static kind => Profile.Instance.CurrentFleetSetup.HasUnitType(kind)).Select(kind => new SynergyUnit(kind, Asked.Fleet));

    void ShowTotal(FleetSetup fleet)
    {
        if (WindowData is not null)
            textTotal.Text = Texts.Of("{count} of {all} kinds of ships sail under this flag", ("count", Ships.Count(ship => ship.HasSynergy(fleet))), ("all", Ships.Count()));
    }

    public sealed record Nation(FleetType Fleet);
}
