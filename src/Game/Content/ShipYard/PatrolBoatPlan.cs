using System.Numerics;

namespace Quarvel.Corvane;

/// <summary>A fast boat: broad square stern, low house with a lit windscreen, torpedoes along both sides.</summary>
public static class PatrolBoatPlan
{
    public static ShipModel Build(FleetType fleet, NationalStyle style)
    {
        var lines = new HullLines
        {
            Stern = -0.42f, Bow = 1.42f, Beam = 0.56f * style.Breadth, Freeboard = 0.11f, Sheer = 0.1f,
            Transom = 0.84f, BowFullness = style.Fullness * 0.95f, BowRun = 0.6f, SternRun = 0.12f,
        };
        var ship = new Slipway(style);
        var body = ship.Body;
        body.Hull(lines, style, (at, plank) => style.DeckAt(at, plank, lines), stations: 15, planks: 5);
        ship.Wash(lines);
        var deck = lines.Deck(0.4f);
        body.Box(0, 0.42f, 0.32f, 0.52f, deck - 0.02f, deck + 0.07f, style.Steel, style.Steel, cut: 0.05f);
        body.Raise(
            [new(-0.13f, 0.24f), new(0.13f, 0.24f), new(0.13f, 0.5f), new(0.08f, 0.6f), new(-0.08f, 0.6f), new(-0.13f, 0.5f)], deck + 0.06f,
            deck + 0.19f, style.Steel, style.Roof, taper: 0.86f, rake: new(0, -0.02f));
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            body.Face(new Vector3(0, 0.3f, deck), Rgba.Parse("#FFD98A"), new Vector3(side * 0.125f, 0.515f, deck + 0.10f),
                new Vector3(side * 0.085f, 0.598f, deck + 0.10f),
                new Vector3(side * 0.08f, 0.57f, deck + 0.16f), new Vector3(side * 0.118f, 0.50f, deck + 0.16f));
            body.Bar(new Vector3(side * 0.215f, -0.12f, deck + 0.035f), new Vector3(side * 0.185f, 0.5f, deck + 0.05f), 0.034f, style.Accent);
            ship.Boat(side * 0.13f, -0.3f, lines.Deck(-0.3f), 0.16f);
        }
        body.Bar(new Vector3(0, 0.26f, deck + 0.18f), new Vector3(0, 0.2f, deck + 0.4f), 0.012f, style.Dark);
        body.Bar(new Vector3(-0.1f, 0.22f, deck + 0.34f), new Vector3(0.1f, 0.22f, deck + 0.34f), 0.01f, style.Dark);
        ship.Turret(0, 0.8f, lines.Deck(0.8f), 0.17f, style.DestroyerGuns.Barrels, 0);
        ship.Turret(0, -0.05f, lines.Deck(0), 0.16f, 2, 180);
        ship.Lamp(-0.2f, 0.45f, deck + 0.1f, new Rgba(1f, 0.16f, 0.10f, 0.75f), 0.07f);
        ship.Lamp(0.2f, 0.45f, deck + 0.1f, new Rgba(0.10f, 1f, 0.42f, 0.65f), 0.07f);
        ship.Lamp(0, 0.68f, deck + 0.02f, new Rgba(1f, 0.72f, 0.36f, 0.42f), 0.13f);
        ship.Flag(0, 1.1f, lines.Deck(1.1f), 0.15f, 0.13f);
        return ship.Launch(UnitType.PatrolBoat, fleet);
    }
}
