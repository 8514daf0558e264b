using System.Numerics;

namespace Quarvel.Corvane;

/// <summary>A gun platform on four legs that stand in the sea.</summary>
public static class SeaFortressPlan
{
    const float Deck = 0.34f;

    public static ShipModel Build(NationalStyle style)
    {
        var ship = new Slipway(style);
        var body = ship.Body;
        Rgba concrete = Rgba.Parse("#8F8E86"), warning = Rgba.Parse("#E8760C");
        foreach (var x in (ReadOnlySpan<float>)[-0.27f, 0.27f])
        {
            foreach (var y in (ReadOnlySpan<float>)[-0.27f, 0.27f])
            {
                body.Drum(x, y, 0.11f, -0.1f, Deck - 0.05f, concrete, concrete, taper: 0.8f);
                ship.Wash(x * 1.35f, y * 1.35f, 0.16f, 0.16f);
                ship.Lamp(x * 1.42f, y * 1.42f, Deck + 0.012f, new Rgba(1f, 0.55f, 0.2f, 0.6f), 0.07f);
            }
        }
        body.Box(0, 0, 0.9f, 0.9f, Deck - 0.09f, Deck, style.Hull, style.Trim, cut: 0.2f);
        body.Paint(Deck + 0.004f, warning, Carpenter.Rectangle(0, 0, 0.83f, 0.83f, 0.185f));
        body.Paint(Deck + 0.008f, style.Deck, Carpenter.Rectangle(0, 0, 0.77f, 0.77f, 0.17f));
        body.Box(0, 0, 0.36f, 0.36f, Deck, Deck + 0.16f, style.Steel, style.Steel, cut: 0.09f);
        body.Drum(0, 0, 0.125f, Deck + 0.15f, Deck + 0.27f, style.Steel, style.Roof, sides: 10, taper: 0.85f);
        body.Bar(new Vector3(0, 0, Deck + 0.26f), new Vector3(0, 0, Deck + 0.5f), 0.012f, style.Dark);
        body.Drum(0, 0, 0.05f, Deck + 0.27f, Deck + 0.31f, Rgba.Parse("#FFD98A"), Rgba.Parse("#FFE9B8"), sides: 8);
        ship.Lamp(0, 0, Deck + 0.33f, new Rgba(1f, 0.82f, 0.5f, 0.6f), 0.2f);
        ship.Turret(-0.24f, 0.22f, Deck, 0.2f, 2, 45);
        ship.Turret(0.24f, -0.22f, Deck, 0.2f, 2, 225);
        ship.Crane(0.25f, 0.25f, Deck, 0.26f, 110);
        ship.Boat(-0.24f, -0.22f, Deck + 0.01f, 0.2f);
        return ship.Launch(UnitType.SeaFortress, FleetType.Neutral);
    }
}
