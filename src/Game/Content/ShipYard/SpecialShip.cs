namespace Quarvel.Corvane;

/// <summary>
/// A ship that is won whole, never found piece by piece: a nation's design with guns, paint and a name of its own. What is stored of a player
/// holds its number, so a number is never given to another ship.
/// </summary>
public sealed record SpecialShip(ShipDesign Design, string Name, NationalStyle Style)
{
    public static IReadOnlyList<SpecialShip> All { get; } =
    [
        Make(1, FleetType.German, UnitType.Battleship, "nightWatch", static style => style with
        {
            Hull = C("#23272E"), Deck = C("#2E343D"), Steel = C("#3A424D"), Roof = C("#E9B43A"), Trim = C("#E9B43A"), Funnel = C("#23272E"),
            Camouflage = Camouflage.None, BattleshipGuns = new(3, 0, 2, 2),
        }),
        Make(2, FleetType.US, UnitType.Carrier, "morningStar", static style => style with
        {
            Hull = C("#F4F6F8"), Deck = C("#93A5B8"), Steel = C("#FFFFFF"), Roof = C("#C5303A"), Trim = C("#C5303A"), Accent = C("#C5303A"),
            Funnel = C("#23406F"), Funnels = 1, Transom = 0.2f,
        }),
        Make(3, FleetType.UK, UnitType.Cruiser, "harlequin", static style => style with
        {
            Hull = C("#F4F1E6"), Deck = C("#F4F1E6"), Steel = C("#2B3138"), Roof = C("#F4F1E6"), Trim = C("#2B3138"), Accent = C("#15181C"),
            Funnel = C("#C72B35"), CruiserGuns = new(3, 0, 1, 2),
        }),
        Make(4, FleetType.French, UnitType.Submarine, "deepLantern", static style => style with
        {
            Hull = C("#0F8C8C"), Deck = C("#F2A93B"), Steel = C("#F2C14E"), Dark = C("#0B4A55"), Accent = C("#FFE27A"), Trim = C("#FFE27A"),
            Turret = TurretShape.Round, Companion = SubmarineCompanion.Tender,
        }),
        Make(5, FleetType.Italian, UnitType.Destroyer, "scarletArrow", static style => style with
        {
            Hull = C("#B3202A"), Deck = C("#8E1822"), Steel = C("#F4F1E6"), Roof = C("#F4F1E6"), Trim = C("#F4F1E6"), Funnel = C("#F4F1E6"),
            Accent = C("#F4F1E6"), DestroyerGuns = new(1, 0, 2, 3), FunnelRake = 0.1f,
        }),
        Make(6, FleetType.Russian, UnitType.PatrolBoat, "iceWolf", static style => style with
        {
            Hull = C("#DDF1FA"), Deck = C("#9FD3EC"), Steel = C("#F6FCFF"), Roof = C("#2F5FB0"), Trim = C("#FFFFFF"), Accent = C("#2F5FB0"),
            Camouflage = Camouflage.Patches, Turret = TurretShape.Wedge,
        }),
        Make(7, FleetType.Japanese, UnitType.Battleship, "cherryStorm", static style => style with
        {
            Hull = C("#7C2F4B"), Deck = C("#E7A3B8"), Steel = C("#F7E4EA"), Roof = C("#7C2F4B"), Trim = C("#F7E4EA"), Funnel = C("#7C2F4B"),
            BattleshipGuns = new(1, 1, 2, 3), Funnels = 2,
        }),
    ];

    static SpecialShip Make(int id, FleetType fleet, UnitType unit, string name, Func<NationalStyle, NationalStyle> refit) =>
        new(new(unit, fleet, id), name, refit(NationalStyle.Of(fleet)));

    static Rgba C(string hex) => Rgba.Parse(hex);
}
