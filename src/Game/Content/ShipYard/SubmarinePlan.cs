using System.Numerics;

namespace Quarvel.Corvane;

/// <summary>A submarine on the surface, and on the floating dock at its side what it travels with.</summary>
public static class SubmarinePlan
{
    public static ShipModel Build(FleetType fleet, NationalStyle style)
    {
        var ship = new Slipway(style);
        var skin = Rgba.Lerp(style.Hull, style.Dark, 0.45f);
        Cigar(ship.Body, 0, -1.44f, 1.44f, 0.235f * style.Breadth, 0.13f, skin, 17, t => Rgba.Lerp(style.HullAt(t), style.Dark, 0.4f));
        Planking(ship, skin);
        Fins(ship.Body, skin);
        Tower(ship, skin);
        if (fleet is not (FleetType.Neutral or FleetType.Spanish or FleetType.Turkish or FleetType.Italian
            or FleetType.Polish or FleetType.Russian or FleetType.Japanese))
            ship.Turret(0, 0.62f, 0.135f, 0.16f, 1, 0);
        ship.Flag(0, 0.95f, 0.138f, 0.13f, 0.17f);
        ship.Wash(new HullLines
        {
            Stern = -1.44f, Bow = 1.44f, Beam = 0.44f * style.Breadth, Transom = 0.1f, SternRun = 0.4f, BowRun = 0.36f, BowFullness = 2.6f,
        });
        ship.Lamp(-0.11f, 0.05f, 0.3f, new Rgba(1f, 0.16f, 0.10f, 0.7f), 0.06f);
        ship.Lamp(0.11f, 0.05f, 0.3f, new Rgba(0.10f, 1f, 0.42f, 0.6f), 0.06f);
        Dock(ship, skin);
        Companion(ship, skin);
        return ship.Launch(UnitType.Submarine, fleet);
    }

    static void Cigar(
        Carpenter body, float x, float stern, float bow, float radius, float height, Rgba skin, int sections,
        Func<float, Rgba>? pattern = null, float lift = 0)
    {
        var rings = new Vector3[sections][];
        for (var i = 0; i < sections; i++)
        {
            var t = (1 - MathF.Cos(MathF.PI * i / (sections - 1))) / 2;
            var y = stern + ((bow - stern) * t);
            // Blunt at the bow, drawn out towards the screws.
            var half = radius * MathF.Max(0.03f, t < 0.5f ? 1 - MathF.Pow(1 - (t * 2), 2.2f) : MathF.Pow(1 - MathF.Pow((t * 2) - 1, 3.4f), 0.6f));
            rings[i] = new Vector3[7];
            for (var j = 0; j < 7; j++)
            {
                var (sin, cos) = MathF.SinCos(MathF.PI * ((j / 6f * 1.3f) - 0.15f));
                rings[i][j] = new Vector3(x - (cos * half), y, lift + (sin * half * (height / radius)) - 0.005f);
            }
        }
        body.Skin(rings, (i, j) => Rgba.Lerp(pattern?.Invoke(i / (sections - 1f)) ?? skin, Rgba.Black, j is 0 or 6 ? 0.4f : 0));
    }

    static void Planking(Slipway ship, Rgba skin)
    {
        var style = ship.Style;
        Vector2[] outline = [
            new(-0.04f, -1.2f), new(0.04f, -1.2f), new(0.115f, -0.7f), new(0.115f, 0.7f), new(0.055f, 1.22f), new(-0.055f, 1.22f),
            new(-0.115f, 0.7f), new(-0.115f, -0.7f)];
        ship.Body.Raise(outline, 0.06f, 0.135f, skin, style.Deck, bevel: 0.012f);
        for (var y = -0.95f; y < 1.2f; y += 0.2f)
        {
            if (MathF.Abs(y) > 0.36f)
                ship.Body.Paint(0.138f, style.Dark, Carpenter.Rectangle(0, y, 0.13f, 0.016f));
        }
    }

    static void Fins(Carpenter body, Rgba skin)
    {
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            body.Raise([new(side * 0.05f, -1.14f), new(side * 0.30f, -1.27f), new(side * 0.30f, -1.38f), new(side * 0.03f, -1.36f)], 0.02f,
                0.05f, skin, skin);
            body.Raise([new(side * 0.14f, 1.08f), new(side * 0.29f, 1.0f), new(side * 0.29f, 0.91f), new(side * 0.16f, 0.9f)], 0.02f,
                0.05f, skin, skin);
        }
        body.Box(0, -1.34f, 0.028f, 0.17f, 0, 0.17f, skin, skin);
    }

    static void Tower(Slipway ship, Rgba skin)
    {
        var style = ship.Style;
        Vector2[] outline = style.Turret switch
        {
            TurretShape.Round => Carpenter.Round(0, 0, 0.115f, 12, 2.3f),
            TurretShape.Long => [new(-0.05f, -0.36f), new(0.05f, -0.36f), new(0.1f, 0.1f), new(0.06f, 0.27f), new(-0.06f, 0.27f), new(-0.1f, 0.1f)],
            _ => [new(-0.08f, -0.25f), new(0.08f, -0.25f), new(0.125f, -0.1f), new(0.125f, 0.12f), new(0, 0.28f), new(-0.125f, 0.12f),
                new(-0.125f, -0.1f)],
        };
        ship.Body.Raise(outline, 0.10f, 0.34f, Rgba.Lerp(style.Steel, skin, 0.3f), style.Steel, taper: 0.9f);
        ship.Body.Drum(0, 0.06f, 0.052f, 0.33f, 0.36f, style.Dark, style.Dark);
        ship.Body.Paint(0.345f, style.Accent, Carpenter.Rectangle(0, -0.14f, 0.13f, 0.05f));
        ship.Body.Bar(new Vector3(0, -0.03f, 0.34f), new Vector3(0, -0.03f, 0.56f), 0.014f, style.Dark);
        ship.Body.Bar(new Vector3(0.03f, -0.09f, 0.34f), new Vector3(0.03f, -0.09f, 0.49f), 0.011f, style.Dark);
    }

    /// <summary>A landing stage on floats, made fast amidships.</summary>
    static void Dock(Slipway ship, Rgba skin)
    {
        var style = ship.Style;
        ship.Body.Box(0.34f, 0, 0.5f, 0.26f, 0, 0.07f, skin, style.Deck);
        ship.Body.Box(0.97f, 0, 0.90f, 0.84f, -0.04f, 0.075f, skin, style.Steel, cut: 0.16f);
        ship.Body.Paint(0.078f, Rgba.Lerp(skin, style.Dark, 0.5f), Carpenter.Rectangle(0.97f, 0, 0.82f, 0.76f, 0.14f));
        foreach (var x in (ReadOnlySpan<float>)[0.66f, 1.28f])
            ship.Body.Paint(0.081f, style.Deck, Carpenter.Rectangle(x, 0, 0.14f, 0.56f));
        ship.Wash(0.97f, 0, 0.78f, 0.72f);
        foreach (var y in (ReadOnlySpan<float>)[-0.36f, 0.36f])
            ship.Lamp(1.32f, y * 0.95f, 0.085f, new Rgba(1f, 0.72f, 0.36f, 0.6f), 0.07f);
    }

    static void Companion(Slipway ship, Rgba skin)
    {
        const float x = 0.97f;
        const float dock = 0.08f;
        var style = ship.Style;
        var body = ship.Body;
        switch (style.Companion)
        {
            case SubmarineCompanion.Seaplane:
                ship.Aircraft(x, 0, dock, 0.74f, 0, floats: true);
                break;
            case SubmarineCompanion.Tender:
                Vector2[] tender = [
                    new(x - 0.15f, -0.35f), new(x + 0.15f, -0.35f), new(x + 0.18f, 0.05f), new(x + 0.1f, 0.28f), new(x, 0.38f),
                    new(x - 0.1f, 0.28f), new(x - 0.18f, 0.05f)];
                body.Raise(tender, dock, dock + 0.09f, style.Hull, style.Trim, taper: 1.02f);
                body.Box(x, -0.01f, 0.18f, 0.22f, dock + 0.08f, dock + 0.2f, style.Steel, style.Roof, cut: 0.03f);
                ship.Boat(x, -0.24f, dock + 0.09f, 0.17f);
                break;
            case SubmarineCompanion.Raft:
                body.Box(x - 0.18f, 0.17f, 0.22f, 0.22f, dock, dock + 0.14f, style.Accent, style.Accent);
                body.Box(x + 0.12f, 0.2f, 0.2f, 0.18f, dock, dock + 0.11f, style.Steel, style.Roof);
                body.Box(x - 0.2f, -0.18f, 0.2f, 0.26f, dock, dock + 0.1f, style.Steel, style.Steel);
                ship.Crane(x + 0.16f, -0.16f, dock, 0.32f, 50);
                break;
            default:
                Cigar(body, x, -0.40f, 0.40f, 0.19f, 0.19f, Rgba.Lerp(skin, style.Steel, 0.55f), 11, lift: dock);
                body.Drum(x, 0, 0.07f, dock + 0.13f, dock + 0.24f, style.Steel, style.Roof, stretch: 1.5f);
                body.Paint(dock + 0.246f, style.Accent, Carpenter.Rectangle(x, 0, 0.05f, 0.1f));
                body.Box(x, -0.36f, 0.3f, 0.06f, dock + 0.03f, dock + 0.06f, skin, skin);
                break;
        }
    }
}
