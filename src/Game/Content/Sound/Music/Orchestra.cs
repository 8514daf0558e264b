namespace Quarvel.Corvane;

/// <summary>The instruments of the music and the signals. Keys are those of a piano, 60 is the middle C.</summary>
static class Orchestra
{
    static readonly Timbre strings = new(2.1f, 1.25f, (280, 110, 1.2f), (470, 140, 0.9f), (1150, 420, 0.6f));
    static readonly Timbre brass = new(2.6f, 1.05f, (420, 200, 0.9f), (760, 260, 0.5f));
    static readonly Timbre choir = new(1.9f, 1.5f, (640, 110, 3.2f), (1080, 140, 1.8f), (2600, 320, 0.8f));
    static readonly Timbre reeds = new(1.7f, 0.9f, (560, 240, 1.1f), (1500, 500, 0.8f));
    static readonly Manner section = new(1.7f, 2.4f) { Players = 3, Apart = 0.005f, Brightness = 0.35f, Vibrato = 0.002f };
    static readonly Manner solo = new(0.22f, 0.7f) { Players = 2, Apart = 0.0016f, Brightness = 0.55f, Vibrato = 0.006f };
    static readonly Manner distant = new(0.16f, 0.6f) { Players = 3, Apart = 0.004f, Brightness = 0.4f, Vibrato = 0.003f, Accent = 0.15f };
    static readonly Manner loud = new(0.025f, 0.28f) { Players = 4, Apart = 0.0025f, Brightness = 0.8f, Vibrato = 0.002f, Accent = 0.5f };
    static readonly Manner hummed = new(1.9f, 2.6f) { Players = 4, Apart = 0.006f, Brightness = 0.4f, Vibrato = 0.005f };
    static readonly Manner squeezed = new(0.09f, 0.3f) { Players = 2, Apart = 0.002f, Brightness = 0.35f, Vibrato = 0 };

    static readonly Partial[] plucked =
    [
        new(1, 1, 0.75f), new(2.001f, 0.5f, 0.5f), new(3.004f, 0.26f, 0.34f), new(4.01f, 0.16f, 0.24f), new(5.02f, 0.09f, 0.17f),
        new(6.03f, 0.06f, 0.12f), new(8.07f, 0.03f, 0.07f),
    ];

    static readonly Partial[] mallet =
        [new(1, 1, 0.9f), new(2.756f, 0.22f, 0.3f), new(3.99f, 0.2f, 0.45f), new(5.404f, 0.07f, 0.12f), new(9.1f, 0.03f, 0.05f)];

    static readonly Partial[] cast =
    [
        new(0.5f, 0.4f, 1.1f), new(1, 0.7f, 0.7f), new(1.19f, 0.55f, 0.55f), new(1.51f, 0.25f, 0.4f), new(2, 1, 0.42f),
        new(2.51f, 0.3f, 0.25f), new(2.66f, 0.26f, 0.22f), new(3.01f, 0.36f, 0.2f), new(4.17f, 0.25f, 0.12f), new(5.43f, 0.16f, 0.07f),
        new(6.8f, 0.1f, 0.04f),
    ];

    static readonly Partial[] skin =
    [
        new(1, 1, 0.42f), new(1.504f, 0.6f, 0.3f), new(1.742f, 0.3f, 0.1f), new(2, 0.35f, 0.22f), new(2.245f, 0.18f, 0.08f),
        new(2.494f, 0.15f, 0.12f),
    ];

    static readonly Partial[] ping = [new(1, 1, 0.16f), new(1.0027f, 0.6f, 0.3f), new(2, 0.05f, 0.05f)];
    static readonly Partial[] muted = [new(1, 1, 0.1f), new(2, 0.45f, 0.07f), new(3, 0.2f, 0.045f), new(4, 0.1f, 0.03f)];

    public static Note Strings(float key, float strength, float seconds, uint seed) =>
        new SustainedNote(strings, section, Note.Pitch(key), strength, seconds, seed);
    public static Note Cello(float key, float strength, float seconds, uint seed) =>
        new SustainedNote(strings, solo, Note.Pitch(key), strength, seconds, seed);
    public static Note Horn(float key, float strength, float seconds, uint seed) =>
        new SustainedNote(brass, distant, Note.Pitch(key), strength, seconds, seed);
    public static Note Fanfare(float key, float strength, float seconds, uint seed) =>
        new SustainedNote(brass, loud, Note.Pitch(key), strength, seconds, seed);
    public static Note Choir(float key, float strength, float seconds, uint seed) =>
        new SustainedNote(choir, hummed, Note.Pitch(key), strength, seconds, seed);
    public static Note Concertina(float key, float strength, float seconds, uint seed) =>
        new SustainedNote(reeds, squeezed, Note.Pitch(key), strength, seconds, seed);
    public static Note Harp(float key, float strength) => new StruckNote(Note.Pitch(key), strength, 0.002f, plucked);
    public static Note Celesta(float key, float strength) => new StruckNote(Note.Pitch(key), strength, 0.004f, mallet);
    public static Note Timpani(float key, float strength) => new StruckNote(Note.Pitch(key), strength, 0.006f, skin);
    public static Note Sonar(float key, float strength) => new StruckNote(Note.Pitch(key), strength, 0.012f, ping);
    public static Note MutedBass(float key, float strength) => new StruckNote(Note.Pitch(key), strength, 0.004f, muted);

    /// <summary>A bell is known by the pitch of its second partial, an octave above the one it is cast for.</summary>
    public static Note ShipsBell(float key, float strength) => new StruckNote(Note.Pitch(key - 12), strength, 0.001f, cast);
}
