namespace Quarvel.Corvane;

/// <summary>The shape of a hull: where it begins and ends, how wide and high it is, how its ends run out.</summary>
public sealed record HullLines
{
    public required float Stern { get; init; }
    public required float Bow { get; init; }
    public required float Beam { get; init; }

    /// <summary>The deck's height above the water amidships.</summary>
    public float Freeboard { get; init; } = 0.16f;

    /// <summary>How much the deck rises towards the bow.</summary>
    public float Sheer { get; init; } = 0.06f;

    /// <summary>The width of the very stern as a part of the beam: 0 is pointed, 1 is cut off square.</summary>
    public float Transom { get; init; } = 0.35f;

    /// <summary>The part of the length over which the stern widens, and over which the bow narrows.</summary>
    public float SternRun { get; init; } = 0.14f;
    public float BowRun { get; init; } = 0.42f;

    /// <summary>1 narrows to the stem in straight lines; more makes a fuller bow.</summary>
    public float BowFullness { get; init; } = 1.9f;

    public float Length => Bow - Stern;

    /// <summary>A place along the ship, from 0 at the stern to 1 at the bow.</summary>
    public float Part(float y) => Math.Clamp((y - Stern) / Length, 0, 1);

    public float HalfBeam(float y)
    {
        var t = Part(y);
        var half = Beam / 2;
        if (t < SternRun)
        {
            var left = 1 - (t / SternRun);
            half *= Transom + ((1 - Transom) * MathF.Sqrt(Math.Max(0, 1 - (left * left))));
        }
        if (t > 1 - BowRun)
            half *= 1 - MathF.Pow((t - 1 + BowRun) / BowRun, BowFullness);
        return Math.Max(half, 0.004f);
    }

    public float Deck(float y)
    {
        var t = Part(y);
        return Freeboard + (Sheer * t * t * t);
    }

    /// <summary>Places along the hull, closer together where its outline bends.</summary>
    public float[] Stations(int count)
    {
        var stations = new float[count];
        for (var i = 0; i < count; i++)
        {
            var t = i / (count - 1f);
            stations[i] = Stern + (Length * ((t * 0.3f) + ((1 - MathF.Cos(t * MathF.PI)) / 2 * 0.7f)));
        }
        return stations;
    }
}
