/*
 * Plays one looped cycle of a timbre for several slightly detuned players. The constructor fixes
 * each player's starting place and pace from the seed; MixInto then cuts the samples into short
 * parts, and Play sets loudness, brightness and vibrato once for each. Position and phases carry
 * over between calls, so the parts must be asked for in order.
 */
using System.Numerics;

namespace Quarvel.Corvane;

/// <summary>A note that lives as long as it is bowed or blown.</summary>
sealed class SustainedNote : Note
{
    const float VibratoPitch = 4.7f;
    const int Step = 32;
    readonly Manner manner;
    readonly Vector2[] cycle;
    readonly float[] turns;
    readonly float[] paces;
    readonly float seconds;
    readonly float strength;
    int at;

    public SustainedNote(Timbre timbre, Manner manner, float pitch, float strength, float seconds, uint seed)
    {
        (this.manner, this.seconds) = (manner, seconds);
        // Detuned players add up in power, not in height, so four of them play at half strength
        // each.
        this.strength = strength / MathF.Sqrt(manner.Players);
        cycle = timbre.At(pitch);
        var grain = new Grain(seed);
        turns = new float[manner.Players];
        paces = new float[manner.Players];
        for (var i = 0; i < turns.Length; i++)
        {
            turns[i] = grain.Between(0, 1);
            paces[i] = pitch * (1 + (grain.Next() * manner.Apart)) / Wave.Rate;
        }
    }

    public override bool MixInto(Span<float> samples)
    {
        // The release comes on top of the given seconds.
        var end = (int)((seconds + manner.Release) * Wave.Rate);
        for (var from = 0; from < samples.Length && at < end; from += Step)
        {
            var part = samples.Slice(from, Math.Min(Step, Math.Min(samples.Length - from, end - at)));
            Play(part);
            at += part.Length;
        }
        return at < end;
    }

    void Play(Span<float> part)
    {
        var now = at / (float)Wave.Rate;
        // The level at the part's end is where the next part begins, so the ramp between them
        // leaves no steps.
        var (level, next) = (Level(now) * strength, Level(now + (part.Length / (float)Wave.Rate)) * strength);
        var bright = Math.Clamp((manner.Brightness * (0.4f + (0.6f * level / strength))) + (manner.Accent * MathF.Exp(-now * 9)), 0, 1);
        // The vibrato starts at 0.4 s and is full at 1.2 s.
        var trembles = 1 + (manner.Vibrato * Math.Clamp((now - 0.4f) / 0.8f, 0, 1) * MathF.Sin(now * VibratoPitch * MathF.Tau));
        var change = (next - level) / part.Length;
        for (var player = 0; player < turns.Length; player++)
        {
            var (turn, pace, heard) = (turns[player], paces[player] * trembles, level);
            for (var i = 0; i < part.Length; i++, heard += change)
            {
                var place = turn * Timbre.Size;
                var index = (int)place;
                // At the last index this reads one value beyond the cycle, which the timbre
                // supplies as a copy of the first.
                var color = cycle[index] + ((cycle[index + 1] - cycle[index]) * (place - index));
                part[i] += (color.X + (color.Y * bright)) * heard;
                turn += pace;
                if (turn >= 1)
                    turn -= 1;
            }
            turns[player] = turn;
        }
    }

    /// <summary>The note's strength: it comes, stands, and goes.</summary>
    float Level(float time)
    {
        var comes = Math.Clamp(time / manner.Attack, 0, 1);
        // Stays at 1 until the seconds are over, then falls to 0 during the release.
        var goes = Math.Clamp((seconds + manner.Release - time) / manner.Release, 0, 1);
        return Smooth(comes) * goes * goes * (1 + (manner.Accent * MathF.Exp(-time * 5)));
    }

    static float Smooth(float part) => part * part * (3 - (2 * part));
}
