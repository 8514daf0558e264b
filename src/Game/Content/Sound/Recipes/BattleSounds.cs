namespace Quarvel.Corvane;

/// <summary>What shots do: water, steel and fire.</summary>
static class BattleSounds
{
    public static IEnumerable<SoundRecipe> All =>
    [
        new("WaterSplash", 1.9f, -20, Splash) { Takes = 5, Room = new Room(0.12f, 2, 0.8f), Sway = 0.05f },
        new("Explosion_Short_Hit", 1.7f, -15, Hit) { Takes = 5, Room = Room.OpenSea, Sway = 0.05f },
        new("Explosion_Short", 1.6f, -16, Blast) { Takes = 4, Room = Room.OpenSea, Sway = 0.06f },
        new("Explosion_Medium", 3.6f, -12, Sinking) { Takes = 3, Room = Room.Dock, Sway = 0.04f },
    ];

    /// <summary>A shell that goes under: the plunge, the column that it throws up, and the rain that falls back.</summary>
    public static Wave Splash(uint take)
    {
        const float seconds = 1.9f;
        var plunge = Wave.Tone(0.4f, static t => 60 + (130 * MathF.Exp(-t * 16))).Struck(0.004f, 0.05f);
        var slap = Wave.Noise(0.5f, take).Below(static t => 300 + (1500 * MathF.Exp(-t * 20))).Struck(0.003f, 0.03f);
        var column = Wave.Noise(seconds, take + 10).Band(static t => 900 + (2600 * MathF.Min(1, t / 0.16f) * MathF.Exp(-t * 1.6f)), 0.7f)
            .Shaped(static t => MathF.Min(1, t / 0.06f) * MathF.Exp(-t * 4.4f));
        var bubbles = Materials.Bubbles(seconds, 90, 260, 1700, static part => 0.03f + (0.55f * part * part), take + 20);
        var rain = Materials.Bubbles(seconds, 260, 1300, 5200, static part => 0.15f + (1.5f * part), take + 30)
            .Shaped(static t => MathF.Min(1, t * 2.5f) * MathF.Exp(-t * 2.3f));
        return new Wave(seconds).With(plunge, 0.9f).With(slap, 1.1f).With(column, 0.85f).With(bubbles, 0.4f).With(rain, 0.4f);
    }

    /// <summary>Steel that is torn open.</summary>
    public static Wave Hit(uint take) => Materials.Explosion(1.7f, 0.85f, 4600, take + 40)
        .With(Materials.Steel(176 + (take * 13), 0.5f, 2.2f), 0.006f).With(Materials.Steel(431 - (take * 17), 0.3f, 1.3f), 0.035f)
        .With(Materials.Debris(1.7f, 9, take), 0.35f);

    static Wave Blast(uint take) => Materials.Explosion(1.6f, 1, 3200, take + 20);

    /// <summary>The magazine goes, and the ship with it: a second blow follows the first, and water closes over it.</summary>
    static Wave Sinking(uint take) => Materials.Explosion(3.6f, 2, 3000, take + 60)
        .With(Materials.Explosion(3.2f, 1.2f, 1800, take + 70), 0.7f, 0.19f + (take * 0.04f)).With(Materials.Steel(93 + (take * 9), 0.6f, 3), 0.25f)
        .With(Materials.Debris(2.4f, 14, take + 5), 0.25f, 0.3f)
        .With(Materials.Bubbles(2.4f, 70, 110, 700, static part => part * 2, take + 80), 0.16f, 1);
}
