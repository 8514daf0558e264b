using System.Numerics;

namespace Quarvel.Corvane;

/// <summary>
/// The colour of a bowed or blown instrument: a soft and a loud cycle for every few half steps, since its body resounds at pitches of its
/// own, whatever the note.
/// </summary>
sealed class Timbre
{
    public const int Size = 1024;
    const int KeysPerZone = 3;
    const int MostOvertones = 48;
    const float Highest = 9000;
    readonly Lazy<Vector2[]>[] zones;

    /// <summary>The slopes say how fast overtones lose strength, soft and loud; the body is a list of pitches that it favours.</summary>
    public Timbre(float softSlope, float loudSlope, params (float Pitch, float Width, float Strength)[] body)
    {
        zones = new Lazy<Vector2[]>[128 / KeysPerZone + 1];
        for (var i = 0; i < zones.Length; i++)
        {
            var pitch = Note.Pitch((i + 0.5f) * KeysPerZone);
            zones[i] = new(() =>
            {
                var (soft, loud) = (Make(pitch, softSlope, body), Make(pitch, loudSlope, body));
                return [.. soft.Zip(loud, static (a, b) => new Vector2(a, b - a))];
            });
        }
    }

    /// <summary>One cycle: the soft colour, and what the loud one adds to it. It reaches two values beyond its end.</summary>
    public Vector2[] At(float pitch)
    {
        var key = 69 + (12 * MathF.Log2(pitch / 440));
        return zones[Math.Clamp((int)(key / KeysPerZone), 0, zones.Length - 1)].Value;
    }

    static float[] Make(float pitch, float slope, (float Pitch, float Width, float Strength)[] body)
    {
        var (cycle, sine) = (new float[Size + 2], new float[Size]);
        for (var i = 0; i < Size; i++)
            sine[i] = MathF.Sin(MathF.Tau * i / Size);
        var power = 0f;
        for (var n = 1; n <= MostOvertones && (n == 1 || n * pitch < Highest); n++)
        {
            var strength = MathF.Pow(n, -slope);
            foreach (var (at, width, more) in body)
            {
                var away = (n * pitch - at) / width;
                strength *= 1 + (more / (1 + (away * away)));
            }
            power += strength * strength;
            // Overtones that begin apart keep the cycle's peaks low.
            var begin = n * n * Size / 20;
            for (var i = 0; i < Size; i++)
                cycle[i] += strength * sine[((i * n) + begin) % Size];
        }
        var level = 1 / MathF.Sqrt(power);
        for (var i = 0; i < Size; i++)
            cycle[i] *= level;
        (cycle[Size], cycle[Size + 1]) = (cycle[0], cycle[1]);
        return cycle;
    }
}
