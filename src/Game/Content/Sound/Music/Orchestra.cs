namespace Quarvel.Corvane;

/// <summary>The instruments that play the music. Each is one clip, played at any pitch.</summary>
sealed class Orchestra
{
    /// <summary>The pitch at which the instruments are made: the D below the middle one.</summary>
    const float Made = 146.83f;
    readonly Lazy<SoundClip> pad = new(static () => SoundRecipes.Pad(9, Made).ToClip("Pad"));
    readonly Lazy<SoundClip> bell = new(static () => SoundRecipes.Bell(4.5f, Made * 4).InHall(0.6f, 1.8f).ToClip("Bell"));
    readonly Lazy<SoundClip> horn = new(static () => SoundRecipes.Brass(3.2f, Made).InHall(0.7f, 1.7f).ToClip("Horn"));
    readonly Lazy<SoundClip> drum = new(static () => Wave.Tone(1.4f, static t => 62 * (1 + MathF.Exp(-t * 26)), 0.2f).Struck(0.004f, 0.16f).InHall(0.4f).ToClip("Drum"));
    readonly Lazy<SoundClip> pulse = new(static () => Wave.Tone(0.5f, Made / 2, 0.4f, 0.2f).Below(420).Struck(0.006f, 0.09f).ToClip("Pulse"));
    readonly Lazy<SoundClip> surf = new(static () => Wave.Noise(7, 99).Band(static t => 320 + (260 * MathF.Sin(t * 0.45f)), 0.7f).Below(700).Swelling(0.45f, 0.5f).ToClip("Surf"));

    public SoundClip Pad => pad.Value;
    public SoundClip Bell => bell.Value;
    public SoundClip Horn => horn.Value;
    public SoundClip Drum => drum.Value;
    public SoundClip Pulse => pulse.Value;
    public SoundClip Surf => surf.Value;

    /// <summary>How much faster a clip plays for a note, counted in half steps from the one it was made at.</summary>
    public static float Pitch(int halfSteps) => MathF.Pow(2, halfSteps / 12f);

    public void Prepare() => Parallel.Invoke(() => _ = Pad, () => _ = Bell, () => _ = Horn, () => _ = Drum, () => _ = Pulse, () => _ = Surf);
}
