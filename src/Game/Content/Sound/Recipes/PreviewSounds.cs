namespace Quarvel.Corvane;

/// <summary>A few seconds for each manner of pack, for whoever chooses one: a night at sea, a parade, an old machine.</summary>
static class PreviewSounds
{
    public const string Folder = "PreviewsSFX/";

    public static void Register(Assets assets)
    {
        foreach (var recipe in All)
            assets.Register(Folder + recipe.Group, () => recipe.ToClip(0));
    }

    static IEnumerable<SoundRecipe> All =>
    [
        new("sfxPreviewDefault", 4.5f, -18, Default) { Room = Room.OpenSea },
        new("sfxPreviewMilitary", 4.2f, -18, Military) { Room = Room.Bridge },
        new("sfxPreviewRetro", 3, -22, Retro),
    ];

    static Wave Default(uint take) => new Wave(4.5f).With(Orchestra.Sonar(79, 0.4f)).With(Orchestra.Sonar(79, 0.4f), 0.9f)
        .With(BattleSounds.Splash(take), 0.5f, 1.5f).With(BattleSounds.Hit(take), 0.7f, 2.8f);

    static Wave Military(uint take)
    {
        var wave = new Wave(4.2f);
        foreach (var (at, strength) in new[]
        {
            (0, 1f), (0.5f, 0.6f), (0.75f, 0.7f), (1, 1), (1.25f, 0.5f), (1.375f, 0.5f), (1.5f, 0.7f), (1.75f, 0.7f), (2, 1),
        })
            wave.With(Wave.Noise(0.25f, (uint)(at * 8)).Band(2100, 0.6f).Struck(0.001f, 0.035f), strength * 0.35f, at).With(
                Orchestra.Timpani(43, strength * 0.3f), at);
        foreach (var (at, seconds, key) in new[] { (1f, 0.35f, 55f), (1.5f, 0.15f, 60), (1.75f, 0.15f, 64), (2, 1.2f, 67) })
            wave.With(Orchestra.Fanfare(key, 0.5f, seconds, 1), at).With(Orchestra.Fanfare(key - 12, 0.4f, seconds, 2), at);
        return wave;
    }

    static Wave Retro(uint take)
    {
        var wave = new Wave(3);
        float[] keys = [62, 69, 74, 69, 65, 72, 77, 72, 60, 67, 72, 76];
        for (var i = 0; i < keys.Length; i++)
            wave.With(SignalSounds.Square(0.16f, Note.Pitch(keys[i])), 1, i * 0.17f);
        return wave.With(Wave.Noise(0.8f, 1).Below(static t => 3000 - (2800 * t)).Swelling(0.01f, 0.9f), 1.6f, 2.1f);
    }
}
