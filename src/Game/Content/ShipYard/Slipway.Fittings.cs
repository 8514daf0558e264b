using System.Numerics;

namespace Quarvel.Corvane;

public sealed partial class Slipway
{
    static Rgba Canvas => Rgba.Parse("#EDE8DA");
    static Rgba Warm => new(1f, 0.72f, 0.36f, 0.42f);
    static Rgba Port => new(1f, 0.16f, 0.10f, 0.75f);
    static Rgba Starboard => new(0.10f, 1f, 0.42f, 0.65f);
    static Rgba Glass => Rgba.Parse("#FFD98A");

    /// <summary>A low house on deck that begins at a place and runs aft.</summary>
    public void DeckHouse(float front, float length, float deck, float floor, float width) =>
        Body.Box(
            0, front - (length / 2), width, length, deck - 0.02f, floor, style.Steel, Rgba.Lerp(style.Steel, style.Deck, 0.4f),
            cut: Math.Min(width, length) * 0.12f);

    /// <summary>A catapult across the ship with its seaplane, and the crane that lifts it back.</summary>
    public void Catapult(float x, float y, float deck, float size)
    {
        Body.Bar(
            new Vector3(x - (size * 0.5f), y - (size * 0.2f), deck + 0.03f),
            new Vector3(x + (size * 0.5f), y + (size * 0.2f), deck + 0.03f), 0.03f, style.Dark);
        Aircraft(x, y, deck + 0.05f, size * 0.86f, -68, floats: true);
    }

    /// <summary>A funnel with a dark mouth and a band of the fleet's colour.</summary>
    public void Funnel(float x, float y, float deck, float radius, float height)
    {
        var lean = new Vector2(0, -style.FunnelRake);
        var top = deck + height;
        Body.Drum(x, y, radius, deck, top, style.Funnel, style.Dark, sides: 10, taper: 0.9f, stretch: 1.45f, rake: lean);
        Body.Drum(
            x + lean.X, y + lean.Y, radius * 1.02f, top - (height * 0.22f), top + 0.006f, style.Accent, Rgba.Parse("#14171B"), sides: 10,
            taper: 0.86f, stretch: 1.45f);
    }

    /// <summary>A bridge of levels that get smaller, with lit windows towards the bow.</summary>
    public void Bridge(float x, float y, float deck, float width, float length, int levels)
    {
        var step = 0.13f;
        for (var level = 0; level < levels; level++)
        {
            var part = 1 - (level * 0.22f);
            var foot = deck + (level * step);
            Body.Box(
                x, y - (level * length * 0.05f), width * part, length * part, foot, foot + step, style.Steel,
                level % 2 == 0 ? style.Steel : style.Roof, cut: width * part * 0.18f);
        }
        var front = y + (length / 2) + 0.003f;
        var light = deck + (step * 0.62f);
        Body.Face(new Vector3(x, y, light), Glass, new Vector3(x - (width * 0.28f), front, light - 0.018f),
            new Vector3(x + (width * 0.28f), front, light - 0.018f),
            new Vector3(x + (width * 0.28f), front, light + 0.018f), new Vector3(x - (width * 0.28f), front, light + 0.018f));
        Lamp(x, front + 0.06f, deck + 0.01f, Warm, width * 0.5f);
        Lamp(x - (width * 0.5f), y, deck + (step * 1.1f), Port, 0.075f);
        Lamp(x + (width * 0.5f), y, deck + (step * 1.1f), Starboard, 0.075f);
        var top = deck + (levels * step);
        switch (style.Mast)
        {
            case MastKind.Tripod:
                Body.Bar(new Vector3(x, y, top), new Vector3(x, y - 0.02f, top + 0.3f), 0.014f, style.Dark);
                Body.Bar(new Vector3(x - (width * 0.42f), y - (length * 0.62f), deck), new Vector3(x, y - 0.02f, top + 0.2f), 0.012f, style.Dark);
                Body.Bar(new Vector3(x + (width * 0.42f), y - (length * 0.62f), deck), new Vector3(x, y - 0.02f, top + 0.2f), 0.012f, style.Dark);
                Body.Drum(x, y - 0.02f, width * 0.16f, top + 0.16f, top + 0.21f, style.Steel, style.Roof, sides: 6);
                break;
            case MastKind.Pagoda:
                for (var level = 0; level < 3; level++)
                    Body.Drum(
                        x, y - (length * 0.1f), width * (0.34f - (level * 0.06f)), top + (level * 0.09f), top + (level * 0.09f) + 0.06f,
                        style.Steel, level % 2 == 0 ? style.Accent : style.Steel, sides: 6);
                Body.Bar(
                    new Vector3(x - (width * 0.3f), y - (length * 0.1f), top + 0.26f),
                    new Vector3(x + (width * 0.3f), y - (length * 0.1f), top + 0.26f), 0.016f, style.Dark);
                break;
            case MastKind.Tower:
                Body.Drum(x, y - (length * 0.08f), width * 0.2f, top, top + 0.14f, style.Steel, style.Roof, sides: 8);
                Body.Box(x, y - (length * 0.08f), width * 0.62f, 0.035f, top + 0.14f, top + 0.175f, style.Dark, style.Dark);
                break;
            default:
                Body.Bar(new Vector3(x, y - 0.03f, top), new Vector3(x, y - 0.05f, top + 0.3f), 0.013f, style.Dark);
                Body.Bar(new Vector3(x - (width * 0.35f), y - 0.04f, top + 0.2f), new Vector3(x + (width * 0.35f), y - 0.04f, top + 0.2f),
                    0.009f, style.Dark);
                break;
        }
    }

    /// <summary>A boat under canvas, as they stand beside funnels.</summary>
    public void Boat(float x, float y, float deck, float length = 0.17f)
    {
        float w = length * 0.19f, l = length / 2;
        Body.Raise(
            [new(x - (w * 0.6f), y - l), new(x + (w * 0.6f), y - l), new(x + w, y), new(x, y + l), new(x - w, y)], deck, deck + 0.05f,
            style.Dark, Canvas, bevel: 0);
    }

    public void Crane(float x, float y, float deck, float reach, float angle)
    {
        var crane = new Carpenter();
        crane.Drum(0, 0, 0.045f, 0, 0.1f, style.Accent, style.Roof, sides: 6);
        crane.Bar(new Vector3(0, 0, 0.09f), new Vector3(0, reach, 0.2f), 0.016f, style.Accent, 0.6f);
        crane.Bar(new Vector3(0, 0, 0.18f), new Vector3(0, reach, 0.2f), 0.007f, style.Dark);
        Mount(ShipPartKind.Crane, crane, new Vector3(x, y, deck), angle);
    }

    /// <summary>An aircraft with its nose towards the bow; a seaplane stands on floats.</summary>
    public void Aircraft(float x, float y, float deck, float span, float angle, bool floats = false)
    {
        var plane = new Carpenter();
        Rgba skin = Rgba.Parse("#E4EAEC"), wing = Rgba.Parse("#C2CDD3");
        float l = span * 0.46f, lift = floats ? 0.05f : 0.02f, body = span * 0.07f;
        plane.Raise(
            [new(-body * 0.5f, -l), new(body * 0.5f, -l), new(body, l * 0.5f), new(body * 0.5f, l), new(-body * 0.5f, l), new(-body, l * 0.5f)],
            lift, lift + (body * 1.6f), skin, skin, bevel: 0.006f);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            float tip = side * span / 2;
            plane.Raise(
                [new(side * body * 0.6f, l * 0.52f), new(tip, l * 0.22f), new(tip, -l * 0.02f), new(side * body * 0.6f, -l * 0.02f)],
                lift + 0.012f, lift + 0.028f, wing, wing, bevel: 0);
            plane.Paint(lift + 0.030f, style.Accent, new(tip * 0.92f, l * 0.2f), new(tip * 0.66f, l * 0.3f), new(tip * 0.66f, 0),
                new(tip * 0.92f, 0));
            plane.Raise(
                [new(side * body * 0.3f, -l * 0.7f), new(tip * 0.36f, -l * 0.84f), new(tip * 0.36f, -l), new(side * body * 0.3f, -l)],
                lift + 0.02f, lift + 0.032f, wing, wing, bevel: 0);
            if (floats)
                plane.Bar(new Vector3(tip * 0.3f, -l * 0.5f, 0.02f), new Vector3(tip * 0.3f, l * 0.8f, 0.02f), 0.02f, skin);
        }
        plane.Paint(
            lift + (body * 1.6f) + 0.004f, style.Dark, new(-body * 0.5f, l * 0.1f), new(body * 0.5f, l * 0.1f), new(body * 0.4f, l * 0.5f),
            new(-body * 0.4f, l * 0.5f));
        Mount(ShipPartKind.Aircraft, plane, new Vector3(x, y, deck), angle);
    }

    public void Helicopter(float x, float y, float deck, float span, float angle)
    {
        var craft = new Carpenter();
        craft.Drum(0, span * 0.06f, span * 0.13f, 0.02f, 0.09f, style.Accent, style.Accent, stretch: 1.7f);
        craft.Bar(new Vector3(0, -span * 0.1f, 0.06f), new Vector3(0, -span * 0.52f, 0.07f), span * 0.035f, style.Accent);
        craft.Paint(0.11f, style.Dark, Carpenter.Rectangle(0, span * 0.06f, span * 0.035f, span * 0.9f));
        craft.Paint(0.112f, style.Dark, Carpenter.Rectangle(0, span * 0.06f, span * 0.9f, span * 0.035f));
        Mount(ShipPartKind.Helicopter, craft, new Vector3(x, y, deck), angle);
    }

    /// <summary>The fleet's flag painted on a level deck.</summary>
    public void Flag(float x, float y, float height, float width, float length)
    {
        var flag = style.Flag;
        if (flag.Pattern == FlagPattern.None)
            return;
        void Field(float fromX, float toX, float fromY, float toY, Rgba color, float lift = 0) =>
            Body.Paint(height + 0.004f + lift, color, new(x + (fromX * width), y + (fromY * length)), new(x + (toX * width), y + (fromY * length)),
                new(x + (toX * width), y + (toY * length)), new(x + (fromX * width), y + (toY * length)));
        switch (flag.Pattern)
        {
            case FlagPattern.BandsAcross:
                Field(-0.5f, 0.5f, 0.167f, 0.5f, flag.First);
                Field(-0.5f, 0.5f, -0.167f, 0.167f, flag.Second);
                Field(-0.5f, 0.5f, -0.5f, -0.167f, flag.Third);
                break;
            case FlagPattern.BandsAlong:
                Field(-0.5f, -0.167f, -0.5f, 0.5f, flag.First);
                Field(-0.167f, 0.167f, -0.5f, 0.5f, flag.Second);
                Field(0.167f, 0.5f, -0.5f, 0.5f, flag.Third);
                break;
            case FlagPattern.Canton:
                for (var i = 0; i < 5; i++)
                    Field((i * 0.2f) - 0.5f, (i * 0.2f) - 0.3f, -0.5f, 0.5f, i % 2 == 0 ? flag.First : flag.Second);
                Field(-0.5f, 0.1f, 0, 0.5f, flag.Third, 0.003f);
                break;
            case FlagPattern.Cross:
                Field(-0.5f, 0.5f, -0.5f, 0.5f, flag.First);
                Field(-0.18f, 0.18f, -0.5f, 0.5f, flag.Second, 0.002f);
                Field(-0.5f, 0.5f, -0.18f, 0.18f, flag.Second, 0.002f);
                Field(-0.1f, 0.1f, -0.5f, 0.5f, flag.Third, 0.004f);
                Field(-0.5f, 0.5f, -0.1f, 0.1f, flag.Third, 0.004f);
                break;
            case FlagPattern.Crescent:
                Field(-0.5f, 0.5f, -0.5f, 0.5f, flag.First);
                Body.Paint(height + 0.007f, flag.Second, Carpenter.Round(x, y, Math.Min(width, length) * 0.34f, 12));
                Body.Paint(height + 0.010f, flag.First, Carpenter.Round(x + (width * 0.12f), y, Math.Min(width, length) * 0.26f, 12));
                break;
            case FlagPattern.Diamond:
                Field(-0.5f, 0.5f, -0.5f, 0.5f, flag.First);
                Body.Paint(
                    height + 0.007f, flag.Second, new(x, y - (length * 0.42f)), new(x + (width * 0.42f), y), new(x, y + (length * 0.42f)),
                    new(x - (width * 0.42f), y));
                break;
            default:
                break;
        }
        if (flag.Disc is { } disc)
        {
            var center = flag.Pattern == FlagPattern.Canton ? new Vector2(x - (width * 0.2f), y + (length * 0.25f)) : new Vector2(x, y);
            Body.Paint(
                height + 0.010f, disc,
                Carpenter.Round(center.X, center.Y, Math.Min(width, length) * (flag.Pattern == FlagPattern.Canton ? 0.16f : 0.2f), 10));
        }
    }
}
