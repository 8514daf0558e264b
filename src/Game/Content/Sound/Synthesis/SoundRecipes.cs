/*
 * Pairs each effect's name with a number of takes, a volume and a function that builds the wave of
 * one take. Those functions are small instruments made of tones and noise, which the table and the
 * larger recipes combine. With lays another wave into the one it is called on, at a strength and a
 * start time, which is why the loops can drop its result. Seeds come from the pitch or the take,
 * so a take is built from the same numbers each time.
 */
namespace Quarvel.Corvane;

/// <summary>
/// How each effect is made: sonar, steel and sea. A recipe gets the number of its take, so that what is often heard never sounds the
/// same twice in a row.
/// </summary>
static class SoundRecipes
{
    /// <summary>The groups by name: how many takes, how loud, and how they are made.</summary>
    public static IReadOnlyList<(string Name, int Takes, float Volume, Func<int, Wave> Make)> All { get; } =
    [
        ("Beep_Down", 2, 0.5f, static take => Sonar(0.16f, 780 + (take * 30), 560)),
        ("Silent_Click", 4, 0.35f, static take => Click(2100 + (take * 170), 0.05f)),
        ("Blip_Positive", 2, 0.5f, static take => Sonar(0.1f, 640 + (take * 12), 700).Extend(0.3f).With(Sonar(0.2f, 960 + (take * 18), 980), 1, 0.08f)),
        ("Transition_1", 1, 0.55f, static _ => Wind(0.9f, 300, 2400).With(Boom(0.8f, 90, 3), 0.8f, 0.1f)),
        ("Transition_2", 1, 0.5f, static _ => Bell(0.9f, 740).With(Bell(0.7f, 988), 1, 0.16f)),
        ("Transition_3", 3, 0.4f, static take => Wind(0.28f, 700 + (take * 90), 2600)),
        ("Transition_4", 2, 0.4f, static take => Drop(0.22f, 380 + (take * 40))),
        ("Transition_5", 1, 0.45f, static _ => Arpeggio(0.9f, 0.07f, 523, 659, 784, 1047, 1319)),
        ("Transition_6", 3, 0.3f, static take => Wind(0.36f, 420 + (take * 60), 1100)),
        ("Explosion_Short", 4, 0.8f, static take => Explosion(1.1f, 62, 2600, (uint)(take + 1))),
        ("Explosion_Medium", 3, 1, static take => Explosion(2.6f, 44, 3400, (uint)(take + 11)).InHall(0.7f, 1.5f)),
        ("Explosion_Short_Hit", 4, 0.85f, static take => Explosion(0.9f, 70, 3600, (uint)(take + 21)).With(Steel(0.7f, 310 + (take * 23)), 0.22f, 0.01f)),
        ("BlueprintFound", 1, 0.5f, static _ => Arpeggio(1.3f, 0.09f, 587, 740, 880, 1175, 1480)),
        ("ReticuleMovement", 3, 0.16f, static take => Servo(ReticuleSeconds, 210 + (take * 14))),
        ("GridSnap", 4, 0.3f, static take => Click(1250 + (take * 60), 0.07f).With(Wave.Tone(0.05f, 420).Struck(0.001f, 0.01f), 0.5f)),
        ("Bleep_Error", 1, 0.2f, static _ => Buzz(0.12f, 185).Extend(0.34f).With(Buzz(0.18f, 155), 1, 0.15f)),
        ("WaterSplash", 5, 0.75f, static take => Splash(1.3f, (uint)(take + 31))),
        ("Counter_1", 1, 0.3f, static _ => Ticks(CounterSeconds, 14)),
        ("Counter_2", 1, 0.3f, static _ => Ticks(LongCounterSeconds, 34)),
        ("Alarm", 1, 0.3f, static _ => Horn(0.42f, 392)),
        ("AlarmYourTurn", 1, 0.6f, static _ => ShipsBell(2.2f)),
        ("AlarmYourTurnRETRO", 1, 0.2f, static _ => Buzz(0.1f, 523).Extend(0.34f).With(Buzz(0.18f, 784), 1, 0.12f)),
        ("LogoAppears", 1, 0.6f, static _ => Wind(1.6f, 120, 1800).With(Pad(1.6f, 147), 0.5f)),
        ("LogoHit", 1, 0.8f, static _ => Boom(2.2f, 74, 4).With(Steel(2, 208), 0.35f).InHall(0.8f, 1.6f)),
        ("Jingle_Versus", 1, 0.7f, static _ => Brass(0.5f, 147).Extend(2.4f).With(Brass(0.5f, 147), 0.9f, 0.36f).With(Brass(1.6f, 220), 1, 0.72f).With(Boom(1.6f, 60, 3), 1, 0.72f).InHall(0.8f, 1.5f)),
    ];

    public const float ReticuleSeconds = 0.6f;
    /// <summary>
    /// Fourteen ticks in this time start about 32 ms apart, just more than the 30 ms that one click
    /// lasts, so they do not overlap.
    /// </summary>
    public const float CounterSeconds = 0.447f;
    public const float LongCounterSeconds = 1.4f;

    /// <summary>The same sound with silence behind it, as room for others.</summary>
    static Wave Extend(this Wave wave, float seconds) => new Wave(seconds).With(wave);

    /// <summary>
    /// The pitch is also the seed of the noise, so takes of different pitch differ in their grain
    /// too. The tone beneath lies an octave lower.
    /// </summary>
    static Wave Click(float pitch, float seconds) =>
        Wave.Noise(seconds, (uint)pitch).Band(pitch, 3).Struck(0.0006f, 0.004f).With(Wave.Tone(seconds, pitch / 2).Struck(0.0006f, 0.007f), 0.35f);

    static Wave Sonar(float seconds, float from, float to) =>
        Wave.Tone(seconds, t => from + ((to - from) * t / seconds), 0.18f, 0.06f).Struck(0.004f, seconds * 0.3f);

    /// <summary>
    /// The pitch climbs, by five times its start per second: 380 Hz reaches 798 after 0.22 s.
    /// </summary>
    static Wave Drop(float seconds, float pitch) => Wave.Tone(seconds, t => pitch * (1 + (t * 5)), 0.2f).Struck(0.003f, seconds * 0.22f);

    /// <summary>
    /// The second tone, at 2.76 times the pitch, is no whole multiple and is given a shorter fade,
    /// which makes the strike sound metallic.
    /// </summary>
    public static Wave Bell(float seconds, float pitch) => Wave.Tone(seconds, pitch, 0.1f, 0.34f, 0.05f, 0.16f).Struck(0.003f, seconds * 0.2f)
        .With(Wave.Tone(seconds, pitch * 2.76f).Struck(0.002f, seconds * 0.06f), 0.22f).InHall(0.5f);

    static Wave Arpeggio(float seconds, float step, params float[] pitches)
    {
        var wave = new Wave(seconds);
        // Each bell is shortened by its own start, so all end with the wave; the last start must
        // therefore come before the end. Five notes 0.07 s apart in 0.9 s leave 0.62 s for the
        // last.
        for (var i = 0; i < pitches.Length; i++)
            wave.With(Bell(seconds - (i * step), pitches[i]), 0.6f + (i * 0.08f), i * step);
        return wave;
    }

    /// <summary>
    /// The sine carries the band from the first pitch up to the second at half time and back again,
    /// whatever the length.
    /// </summary>
    static Wave Wind(float seconds, float from, float to) =>
        Wave.Noise(seconds, (uint)(from + to)).Band(t => from + ((to - from) * MathF.Sin(t / seconds * MathF.PI)), 1.6f).Swelling(0.35f, 0.6f);

    /// <summary>
    /// Starts at 1.55 times the pitch and sinks towards 0.55 times: 62 begins at 96 Hz and nears
    /// 34. A larger fall sinks faster.
    /// </summary>
    static Wave Boom(float seconds, float pitch, float fall) =>
        Wave.Tone(seconds, t => pitch * (0.55f + MathF.Exp(-t * fall * 3)), 0.3f).Struck(0.004f, seconds * 0.16f);

    static Wave Steel(float seconds, float pitch) => Wave.Tone(seconds, pitch).Struck(0.001f, seconds * 0.14f)
        .With(Wave.Tone(seconds, pitch * 1.51f).Struck(0.001f, seconds * 0.1f), 0.7f)
        .With(Wave.Tone(seconds, pitch * 2.34f).Struck(0.001f, seconds * 0.07f), 0.6f)
        .With(Wave.Tone(seconds, pitch * 4.12f).Struck(0.001f, seconds * 0.03f), 0.5f);

    /// <summary>A crack, the weight below it, and debris that comes down.</summary>
    static Wave Explosion(float seconds, float weight, float brightness, uint seed)
    {
        // The debris draws time, pitch and strength from this in turn; one more draw in between
        // would change all that follow.
        var grain = new Grain(seed);
        // The cut sinks from 70 plus the brightness to nearly 70. The exponent is scaled by the
        // length, so a brightness of 2600 goes from 2670 to about 72 Hz in any duration.
        var wave = Wave.Noise(seconds, seed).Below(t => 70 + (brightness * MathF.Exp(-t * 7 / seconds))).Struck(0.002f, seconds * 0.14f).Driven(2.4f);
        wave.With(Wave.Noise(0.05f, seed + 7).Above(1800).Struck(0.0005f, 0.008f), 0.55f);
        wave.With(Boom(seconds, weight, 2.2f), 1.25f);
        for (var i = 0; i < 9; i++)
        {
            var at = seconds * grain.Between(0.12f, 0.75f);
            // Later debris is weaker: the factor runs from 0.88 for the earliest possible start to
            // 0.25 for the latest.
            wave.With(Wave.Noise(0.06f, seed + (uint)i).Band(grain.Between(500, 2600), 2).Struck(0.001f, 0.012f), grain.Between(0.04f, 0.16f) * (1 - (at / seconds)), at);
        }
        return wave;
    }

    /// <summary>Water that is torn up, falls back, and the air that escapes in bubbles.</summary>
    static Wave Splash(float seconds, uint seed)
    {
        var grain = new Grain(seed);
        // The band sinks from 2600 to 1100 Hz in the first half second and then stays there.
        var wave = Wave.Noise(seconds, seed).Band(t => 2600 - (1500 * MathF.Min(1, t / 0.5f)), 0.8f).Struck(0.012f, 0.11f);
        wave.With(Wave.Noise(seconds, seed + 3).Below(420).Struck(0.004f, 0.05f), 1.2f);
        // A bell curve that peaks at 0.34 s with a strength of 0.3: this is the water falling
        // back.
        wave.With(Wave.Noise(seconds, seed + 5).Band(3800, 0.9f).Shaped(t => MathF.Exp(-MathF.Pow((t - 0.34f) / 0.16f, 2)) * 0.3f));
        for (var i = 0; i < 26; i++)
        {
            var (pitch, length, at) = (grain.Between(380, 1500), grain.Between(0.02f, 0.06f), grain.Between(0.06f, seconds * 0.8f));
            wave.With(Wave.Tone(length, t => pitch * (1 + (t * 9))).Struck(0.003f, length * 0.3f), grain.Between(0.05f, 0.2f) * (1 - (at / seconds)), at);
        }
        return wave.InHall(0.25f);
    }

    /// <summary>
    /// The closing click starts 0.065 s before the end and lasts 0.06 s, so it just fits; a shorter
    /// servo than that would give it a negative start.
    /// </summary>
    static Wave Servo(float seconds, float pitch) => Wave.Tone(seconds, t => pitch * (1 + (0.35f * MathF.Sin(t / seconds * MathF.PI))), 0.5f, 0.35f, 0.25f).Below(1400)
        .Swelling(0.15f, 0.2f).With(Wave.Noise(seconds, (uint)pitch).Band(1700, 2).Swelling(0.2f, 0.2f), 0.25f).With(Click(1500, 0.06f), 0.9f, seconds - 0.065f);

    static Wave Buzz(float seconds, float pitch) => Wave.Tone(seconds, pitch, 0.5f, 0.33f, 0.25f, 0.2f).Driven(1.6f).Swelling(0.05f, 0.15f).Below(2600);

    static Wave Ticks(float seconds, int count)
    {
        var wave = new Wave(seconds);
        for (var i = 0; i < count; i++)
            wave.With(Click(1500 + (900f * i / count), 0.03f), 0.8f, i * seconds / count);
        return wave;
    }

    static Wave Horn(float seconds, float pitch) => Wave.Tone(seconds, pitch, 0.7f, 0.5f, 0.35f, 0.2f).Below(2200).Swelling(0.08f, 0.2f);

    static Wave ShipsBell(float seconds)
    {
        var wave = new Wave(seconds);
        foreach (var at in new[] { 0, 0.28f })
        {
            // The second stroke is shortened by its start, to 1.92 of 2.2 s, so that both end with
            // the wave.
            wave.With(Wave.Tone(seconds - at, 1046, 0.4f).Struck(0.001f, 0.4f), 0.8f, at)
                .With(Wave.Tone(seconds - at, 1046 * 1.19f).Struck(0.001f, 0.3f), 0.5f, at).With(Wave.Tone(seconds - at, 1046 * 2.74f).Struck(0.001f, 0.09f), 0.5f, at);
        }
        return wave.InHall(0.4f);
    }

    /// <summary>
    /// The pitch starts 1 per cent high and settles in about 0.1 s. The filter opens within 1/14 s
    /// and then closes slowly, so the note is brightest just after its start.
    /// </summary>
    public static Wave Brass(float seconds, float pitch) => Wave.Tone(seconds, t => pitch * (1 + (0.01f * MathF.Exp(-t * 30))), 0.8f, 0.65f, 0.5f, 0.4f, 0.3f, 0.2f)
        .Below(t => 500 + (1900 * MathF.Min(1, t * 14) * MathF.Exp(-t * 1.6f))).Swelling(0.06f, 0.35f);

    /// <summary>Several strings that are not quite in tune.</summary>
    public static Wave Pad(float seconds, float pitch)
    {
        var wave = new Wave(seconds);
        // The copies 0.4 per cent to either side beat slowly against the middle one, at 147 Hz
        // about 0.6 times a second. The other two lie near the octave above and on the one below.
        foreach (var (tune, strength) in new[] { (1f, 1f), (1.004f, 0.8f), (0.996f, 0.8f), (2.003f, 0.3f), (0.5f, 0.5f) })
            wave.With(Wave.Tone(seconds, pitch * tune, 0.5f, 0.33f, 0.2f, 0.12f), strength);
        return wave.Below(t => 700 + (500 * MathF.Sin(t / seconds * MathF.PI))).Swelling(0.32f, 0.5f).InHall(0.6f, 1.6f);
    }
}
