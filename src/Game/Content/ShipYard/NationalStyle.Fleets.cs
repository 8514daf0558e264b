/*
 * Gives each fleet its look as one NationalStyle: paints, turrets and guns, funnels, mast,
 * proportions of the hull and flag. Of picks the entry and C reads its colours, and the ship plans
 * then work from the finished record alone. An entry must name the seven required paints, or it
 * does not compile; whatever else it leaves out falls back on the initial values in the other half
 * of the record. A change to one of those initial values therefore reaches every fleet that does
 * not set it, such as a Transom of 0.35 for the German, UK and Italian ships.
 */
namespace Quarvel.Corvane;

public sealed partial record NationalStyle
{
    /// <summary>
    /// Builds a new record at each call, and a fleet without an entry gets the plain last one
    /// instead of an exception: two funnels, no flag, a pole mast and the usual guns. The four
    /// numbers of a gun layout are turrets fore, middle and aft, then barrels in each, so new(1, 2,
    /// 1, 2) is four turrets with eight barrels. Breadth multiplies the beam of a plan: 1.06 makes
    /// a battleship's 0.78 into about 0.827. A FunnelRake of 0 has to be written out for upright
    /// funnels, since leaving it away means 0.03.
    /// </summary>
    public static NationalStyle Of(FleetType fleet) => fleet switch
    {
        FleetType.German => new()
        {
            Hull = C("#7F8A91"), Deck = C("#94785A"), Steel = C("#8E999F"), Roof = C("#3C444B"), Trim = C("#DDE3E5"),
            Funnel = C("#98A3A8"), Accent = C("#E9B43A"), Camouflage = Camouflage.DarkEnds, Turret = TurretShape.Wedge,
            BattleshipGuns = new(2, 0, 2, 2), CruiserGuns = new(1, 0, 2, 3), DestroyerGuns = new(1, 0, 2, 1),
            Funnels = 1, Mast = MastKind.Tower, Breadth = 1.06f, Fullness = 2.1f,
            Flag = new(FlagPattern.BandsAcross, C("#16181B"), C("#C8262C"), C("#E9B43A")),
        },
        FleetType.US => new()
        {
            Hull = C("#5E7488"), Deck = C("#41617F"), Steel = C("#A9B9C6"), Roof = C("#6D8498"), Trim = C("#D5E2EC"),
            Funnel = C("#A9B9C6"), Accent = C("#F4F6F8"), Turret = TurretShape.Long,
            BattleshipGuns = new(2, 0, 1, 3), CruiserGuns = new(2, 0, 1, 3), DestroyerGuns = new(2, 0, 2, 1),
            Funnels = 2, FunnelRake = 0.02f, Mast = MastKind.Tower, Breadth = 1.04f, Fullness = 1.7f, Transom = 0.5f,
            Flag = new(FlagPattern.Canton, C("#C5303A"), C("#F4F6F8"), C("#23406F"), C("#F4F6F8")),
        },
        FleetType.UK => new()
        {
            Hull = C("#93A9B8"), Deck = C("#CFB585"), Steel = C("#A4B7C4"), Roof = C("#C3D2DB"), Trim = C("#F0F4F5"),
            Funnel = C("#8CA2B2"), Accent = C("#2F5577"), Camouflage = Camouflage.Dazzle, Turret = TurretShape.Cut,
            BattleshipGuns = new(3, 0, 0, 3), CruiserGuns = new(2, 0, 2, 3), DestroyerGuns = new(2, 0, 1, 2),
            Funnels = 2, FunnelRake = 0, Mast = MastKind.Tripod, Fullness = 2.2f,
            Flag = new(FlagPattern.Cross, C("#22407A"), C("#F4F6F8"), C("#C72B35")),
            Companion = SubmarineCompanion.Tender,
        },
        FleetType.French => new()
        {
            Hull = C("#A8B6C1"), Deck = C("#8EA3B9"), Steel = C("#CBD6DE"), Roof = C("#DFE7EC"), Trim = C("#F5F8FA"),
            Funnel = C("#B4C2CC"), Accent = C("#2C57A8"), Turret = TurretShape.Long,
            BattleshipGuns = new(2, 0, 0, 4), CruiserGuns = new(2, 0, 1, 3), DestroyerGuns = new(2, 0, 1, 2),
            Funnels = 1, FunnelRake = 0.12f, Mast = MastKind.Tower, Breadth = 0.98f, Fullness = 1.6f, Transom = 0.55f,
            Flag = new(FlagPattern.BandsAlong, C("#2C57A8"), C("#F4F6F8"), C("#D03038")),
            Companion = SubmarineCompanion.Seaplane,
        },
        FleetType.Mexican => new()
        {
            Hull = C("#E4E2D8"), Deck = C("#B4683C"), Steel = C("#F0EDE2"), Roof = C("#2E7A50"), Trim = C("#FFFFFF"),
            Funnel = C("#E9C26B"), Accent = C("#2E7A50"), Turret = TurretShape.Round,
            BattleshipGuns = new(1, 0, 1, 2), CruiserGuns = new(1, 0, 1, 2), DestroyerGuns = new(1, 0, 1, 1),
            Funnels = 2, FunnelRake = 0.03f, Mast = MastKind.Pole, Breadth = 1.05f, Fullness = 2.5f,
            Flag = new(FlagPattern.BandsAlong, C("#1F7A4A"), C("#F4F6F8"), C("#CC2F36"), C("#9B6A3A")),
        },
        FleetType.Spanish => new()
        {
            Hull = C("#8C8F8A"), Deck = C("#9E6B4E"), Steel = C("#CFC8B4"), Roof = C("#B4AC96"), Trim = C("#EFE7CF"),
            Funnel = C("#E3B23C"), Accent = C("#B3262E"), Turret = TurretShape.Round,
            BattleshipGuns = new(1, 2, 1, 2), CruiserGuns = new(2, 0, 2, 2), DestroyerGuns = new(1, 1, 1, 1),
            Funnels = 1, Mast = MastKind.Tripod, Fullness = 2.3f,
            Flag = new(FlagPattern.BandsAcross, C("#BE2A30"), C("#F0BE3C"), C("#BE2A30")),
            Companion = SubmarineCompanion.Raft,
        },
        FleetType.Turkish => new()
        {
            Hull = C("#6A7470"), Deck = C("#4A5356"), Steel = C("#97A39E"), Roof = C("#A83237"), Trim = C("#E4E0D0"),
            Funnel = C("#56635F"), Accent = C("#A83237"), Turret = TurretShape.Cut,
            BattleshipGuns = new(2, 1, 2, 2), CruiserGuns = new(1, 1, 1, 2), DestroyerGuns = new(1, 0, 2, 1),
            Funnels = 2, FunnelRake = 0, Mast = MastKind.Tripod, Breadth = 1.03f, Fullness = 2.6f,
            Flag = new(FlagPattern.Crescent, C("#D1232C"), C("#F6F6F6"), C("#D1232C")),
            Companion = SubmarineCompanion.Tender,
        },
        FleetType.Italian => new()
        {
            Hull = C("#BFC8CC"), Deck = C("#D9CCAE"), Steel = C("#D3DADC"), Roof = C("#9FAAB0"), Trim = C("#FFFFFF"),
            Funnel = C("#D3DADC"), Accent = C("#CF3038"), Camouflage = Camouflage.BowStripes, Turret = TurretShape.Wedge,
            BattleshipGuns = new(2, 0, 1, 3), CruiserGuns = new(2, 0, 2, 2), DestroyerGuns = new(1, 0, 1, 2),
            Funnels = 2, FunnelRake = 0.04f, Mast = MastKind.Tower, Breadth = 0.96f, Fullness = 1.5f,
            Flag = new(FlagPattern.BandsAlong, C("#23804C"), C("#F4F6F8"), C("#CF3038")),
            Companion = SubmarineCompanion.Raft,
        },
        FleetType.Polish => new()
        {
            Hull = C("#8FA09B"), Deck = C("#5F7668"), Steel = C("#C3CCCB"), Roof = C("#E9ECEB"), Trim = C("#F4F6F5"),
            Funnel = C("#A9B5B3"), Accent = C("#CE2F41"), Turret = TurretShape.Wedge,
            BattleshipGuns = new(2, 0, 1, 2), CruiserGuns = new(1, 0, 1, 3), DestroyerGuns = new(2, 0, 2, 2),
            Funnels = 1, FunnelRake = 0.06f, Mast = MastKind.Tripod, Breadth = 0.98f, Fullness = 1.7f, Transom = 0.6f,
            Flag = new(FlagPattern.BandsAcross, C("#F6F6F6"), C("#F6F6F6"), C("#CE2F41")),
        },
        FleetType.Russian => new()
        {
            Hull = C("#6B7880"), Deck = C("#93432F"), Steel = C("#8F9DA4"), Roof = C("#AEBAC0"), Trim = C("#D6DEE2"),
            Funnel = C("#76848B"), Accent = C("#2F5FB0"), Turret = TurretShape.Long,
            BattleshipGuns = new(1, 2, 1, 3), CruiserGuns = new(1, 0, 1, 3), DestroyerGuns = new(2, 0, 2, 1),
            Funnels = 2, FunnelRake = 0, Mast = MastKind.Tower, Breadth = 1.02f, Fullness = 1.8f, Transom = 0.7f,
            Flag = new(FlagPattern.BandsAcross, C("#F4F6F8"), C("#2F5FB0"), C("#CB2E35")),
        },
        FleetType.Japanese => new()
        {
            Hull = C("#56616A"), Deck = C("#80512F"), Steel = C("#6C7983"), Roof = C("#4C5761"), Trim = C("#D8B56A"),
            Funnel = C("#58646D"), Accent = C("#F3F1EA"), Turret = TurretShape.Cut,
            BattleshipGuns = new(2, 0, 1, 3), CruiserGuns = new(3, 0, 2, 2), DestroyerGuns = new(1, 0, 2, 2),
            Funnels = 1, FunnelRake = 0.14f, Mast = MastKind.Pagoda, Breadth = 1.08f, Fullness = 1.6f, Transom = 0.2f,
            Flag = new(FlagPattern.BandsAlong, C("#F6F4EE"), C("#F6F4EE"), C("#F6F4EE"), C("#C9242F")),
            Companion = SubmarineCompanion.Seaplane,
        },
        FleetType.Brazil => new()
        {
            Hull = C("#5F7D62"), Deck = C("#D4AA55"), Steel = C("#87A183"), Roof = C("#5C7A5E"), Trim = C("#F2E6B8"),
            Funnel = C("#87A183"), Accent = C("#4F7A4C"), Camouflage = Camouflage.Patches, Turret = TurretShape.Round,
            BattleshipGuns = new(2, 0, 2, 2), CruiserGuns = new(2, 0, 1, 2), DestroyerGuns = new(1, 0, 1, 1),
            Funnels = 2, FunnelRake = 0.02f, Mast = MastKind.Tripod, Fullness = 2.0f,
            Flag = new(FlagPattern.Diamond, C("#1E8A4A"), C("#F5CF3A"), C("#1E8A4A"), C("#27468F")),
            Companion = SubmarineCompanion.Tender,
        },
        FleetType.Indian => new()
        {
            Hull = C("#C6CCC8"), Deck = C("#3F756E"), Steel = C("#DDE1DC"), Roof = C("#F0F2EE"), Trim = C("#F2A04A"),
            Funnel = C("#C9CFCB"), Accent = C("#F08A2C"), Turret = TurretShape.Round,
            BattleshipGuns = new(2, 0, 1, 2), CruiserGuns = new(1, 0, 1, 2), DestroyerGuns = new(1, 0, 0, 1),
            Funnels = 2, FunnelRake = 0.03f, Mast = MastKind.Tower, Breadth = 1.02f, Fullness = 1.6f, Transom = 0.8f,
            Flag = new(FlagPattern.BandsAcross, C("#F08A2C"), C("#F6F6F6"), C("#23804C"), C("#2A4A9A")),
            Companion = SubmarineCompanion.Raft,
        },
        _ => new()
        {
            Hull = C("#8796A3"), Deck = C("#C0925C"), Steel = C("#BCC8D0"), Roof = C("#D3DDE3"), Trim = C("#F4F8FA"),
            Funnel = C("#93A1AC"), Accent = C("#E8760C"), Turret = TurretShape.Cut, Funnels = 2,
        },
    };

    /// <summary>
    /// Keeps the table short enough to read. Only the chosen entry of the switch is evaluated, so a
    /// call of Of parses that fleet's colours and no others, but parses them afresh each time. A
    /// mistyped colour therefore shows up only when its own fleet is asked for, not when the
    /// program starts.
    /// </summary>
    static Rgba C(string hex) => Rgba.Parse(hex);
}
