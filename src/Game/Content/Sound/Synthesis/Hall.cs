using System.Runtime.Intrinsics;

namespace Quarvel.Corvane;

/// <summary>The room around a sound: eight echoes of different length that feed each other, and lose their brightness on the way.</summary>
sealed class Hall
{
    const int Lines = 8;
    const float Shortest = 0.0213f;

    /// <summary>Keeps the fading echoes out of the range of numbers with which processors are slow.</summary>
    const float Whisper = 1e-18f;
    static readonly float[] lengths = [1, 1.187f, 1.411f, 1.579f, 1.823f, 2.131f, 2.437f, 2.731f];
    readonly float[][] lines = new float[Lines][];
    readonly int[] places = new int[Lines];
    readonly Vector256<float> losses;
    readonly float clarity;
    Vector256<float> dulled;

    /// <summary>A size of 1 is a chamber, 3 a cathedral. The tail has died away after the given seconds.</summary>
    public Hall(float size, float seconds, float clarity = 0.5f)
    {
        this.clarity = clarity;
        for (var i = 0; i < Lines; i++)
        {
            var length = Shortest * size * lengths[i];
            lines[i] = new float[(int)(length * Wave.Rate) | 1];
            losses = losses.WithElement(i, MathF.Pow(0.001f, length / seconds));
        }
    }

    /// <summary>What the room gives back at the moment in which it hears these two samples.</summary>
    public (float Left, float Right) Answer(float left, float right)
    {
        Span<float> values = stackalloc float[Lines];
        for (var n = 0; n < Lines; n++)
            values[n] = lines[n][places[n]];
        dulled += (Vector256.Create<float>(values) - dulled) * clarity;
        var heard = dulled * losses;
        // Lines take turns: one is heard left, the next right.
        var answer = heard * Vector256.Create(1f, 1, -1, -1, 1, 1, -1, -1);
        var sides = answer.GetLower() + answer.GetUpper();
        (Spread(heard) + Vector256.Create(left, right, left, right, left, right, left, right) + Vector256.Create(Whisper)).CopyTo(values);
        for (var n = 0; n < Lines; n++)
        {
            lines[n][places[n]] = values[n];
            places[n] = places[n] + 1 == lines[n].Length ? 0 : places[n] + 1;
        }
        return (sides[0] + sides[2], sides[1] + sides[3]);
    }

    /// <summary>Mixes all lines with each other; their strength together stays the same.</summary>
    static Vector256<float> Spread(Vector256<float> values)
    {
        const float equal = 0.35355339f;
        values = (values * Vector256.Create(1f, -1, 1, -1, 1, -1, 1, -1)) + Vector256.Shuffle(values, Vector256.Create(1, 0, 3, 2, 5, 4, 7, 6));
        values = (values * Vector256.Create(1f, 1, -1, -1, 1, 1, -1, -1)) + Vector256.Shuffle(values, Vector256.Create(2, 3, 0, 1, 6, 7, 4, 5));
        values = (values * Vector256.Create(1f, 1, 1, 1, -1, -1, -1, -1)) + Vector256.Shuffle(values, Vector256.Create(4, 5, 6, 7, 0, 1, 2, 3));
        return values * equal;
    }
}
