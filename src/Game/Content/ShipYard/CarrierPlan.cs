using System.Numerics;

namespace Quarvel.Corvane;

/// <summary>
/// A carrier: the runway lies over the hull, and a wide platform to starboard bears the island and the aircraft that wait.
/// </summary>
public static class CarrierPlan
{
    const float Deck = 0.30f;
    const float Bow = 1.45f;
    const float Stern = -2.45f;

    public static ShipModel Build(FleetType fleet, NationalStyle style)
    {
        var ship = new Slipway(style);
        var body = ship.Body;
        var lines = new HullLines
        {
            Stern = Stern + 0.06f, Bow = Bow + 0.01f, Beam = 0.72f, Freeboard = 0.2f, Transom = 0.7f, BowRun = 0.3f, BowFullness = 2.4f,
        };
        body.Hull(lines, style, (_, _) => style.Steel, stations: 13, planks: 1);
        body.Raise([new(0.3f, -1.36f), new(1.12f, -1.2f), new(1.12f, 0.2f), new(0.3f, 0.36f)], 0.08f, Deck - 0.03f, style.Hull, style.Hull, bevel: 0);

        ship.Wash(lines);
        for (var y = -2.2f; y < 1.3f; y += 0.5f)
        {
            ship.Lamp(-0.40f, y, Deck + 0.012f, new Rgba(1f, 0.78f, 0.4f, 0.5f), 0.05f);
            ship.Lamp(0.40f, y, Deck + 0.012f, new Rgba(1f, 0.78f, 0.4f, 0.5f), 0.05f);
        }

        var narrow = style.Fullness < 1.8f ? 0.24f : 0.34f;
        Vector2[] runway = [
            new(-0.36f, Stern), new(0.36f, Stern), new(0.45f, Stern + 0.2f), new(0.45f, 0.7f), new(narrow, Bow), new(-narrow, Bow),
            new(-0.45f, 0.7f), new(-0.45f, Stern + 0.2f)];
        var corner = 0.12f + (style.Transom * 0.3f);
        Vector2[] platform = [
            new(0.42f, -1.47f), new(1.44f - corner, -1.47f), new(1.44f, -1.47f + corner), new(1.44f, 0.46f - corner),
            new(1.44f - corner, 0.46f), new(0.42f, 0.46f)];
        body.Raise(platform, Deck - 0.05f, Deck, style.Hull, style.Trim, bevel: 0);
        body.Raise(runway, Deck - 0.05f, Deck, style.Hull, style.Trim, bevel: 0);
        Planks(body, style, runway, 9, 0.024f);
        Planks(body, style, platform, 9, 0.024f);
        Markings(ship);
        Island(ship);

        foreach (var (x, y, angle) in ((float, float, float)[])[(0.68f, 0.20f, 62), (0.68f, -0.28f, 62), (0.68f, -0.76f, 62), (0, -1.42f, 0)])
            ship.Aircraft(x, y, Deck + 0.008f, 0.42f, angle);
        if (fleet == FleetType.Spanish)
            ship.Helicopter(0.72f, -1.2f, Deck + 0.008f, 0.36f, 30);
        ship.Turret(1.24f, -1.22f, Deck, 0.15f, 2, 200);
        return ship.Launch(UnitType.Carrier, fleet);
    }

    /// <summary>Lays planks along the ship over an outline, leaving its rim free.</summary>
    static void Planks(Carpenter body, NationalStyle style, Vector2[] outline, int count, float rim)
    {
        float left = outline.Min(corner => corner.X) + rim, right = outline.Max(corner => corner.X) - rim;
        for (var i = 0; i < count; i++)
        {
            var (x0, x1) = (left + ((right - left) * i / count), left + ((right - left) * (i + 1) / count));
            var ((low0, high0), (low1, high1)) = (Span(outline, x0), Span(outline, x1));
            body.Paint(Deck + 0.003f, style.Deck.Lit(i % 2 == 0 ? 1.03f : 0.96f), new(x0, low0 + rim), new(x1, low1 + rim), new(x1, high1 - rim),
                new(x0, high0 - rim));
        }
    }

    /// <summary>From where to where an outline reaches along the ship at this distance from its middle line.</summary>
    static (float Low, float High) Span(Vector2[] outline, float x)
    {
        float low = float.MaxValue, high = float.MinValue;
        for (var i = 0; i < outline.Length; i++)
        {
            var (from, to) = (outline[i], outline[(i + 1) % outline.Length]);
            if (from.X == to.X || x < Math.Min(from.X, to.X) || x > Math.Max(from.X, to.X))
                continue;
            var y = from.Y + ((to.Y - from.Y) * (x - from.X) / (to.X - from.X));
            (low, high) = (Math.Min(low, y), Math.Max(high, y));
        }
        return (low, high);
    }

    static void Markings(Slipway ship)
    {
        var white = Rgba.Parse("#F3F1E6");
        const float paint = Deck + 0.006f;
        for (var y = Stern + 0.62f; y < Bow - 0.4f; y += 0.3f)
            ship.Body.Paint(paint, white, Carpenter.Rectangle(0, y, 0.028f, 0.17f));
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            ship.Body.Paint(paint, white, Carpenter.Rectangle(side * 0.30f, -0.62f, 0.016f, 3.0f));
        for (var i = 0; i < 6; i++)
            ship.Body.Paint(paint, i % 2 == 0 ? white : ship.Style.Accent, Carpenter.Rectangle(-0.25f + (i * 0.1f), Stern + 0.16f, 0.1f, 0.14f));
        foreach (var y in (ReadOnlySpan<float>)[0.36f, -1.42f])
        {
            ship.Body.Paint(paint + 0.001f, ship.Style.Dark, Carpenter.Rectangle(0, y, 0.42f, 0.40f));
            ship.Body.Paint(paint + 0.003f, Rgba.Lerp(ship.Style.Deck, ship.Style.Steel, 0.5f), Carpenter.Rectangle(0, y, 0.39f, 0.37f));
        }
        ship.Flag(0, Bow - 0.26f, Deck + 0.004f, 0.34f, 0.28f);
    }

    static void Island(Slipway ship)
    {
        const float x = 1.20f;
        ship.Body.Box(x, -0.42f, 0.27f, 1.0f, Deck, Deck + 0.1f, ship.Style.Steel, ship.Style.Roof, cut: 0.05f);
        ship.Bridge(x, -0.12f, Deck + 0.1f, 0.23f, 0.32f, 2);
        var funnels = Math.Max(1, ship.Style.Funnels);
        for (var i = 0; i < funnels; i++)
            ship.Funnel(x, -0.46f - (i * 0.25f), Deck + 0.1f, 0.075f, 0.22f);
    }
}
