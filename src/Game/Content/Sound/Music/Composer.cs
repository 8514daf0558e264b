namespace Quarvel.Corvane;

/// <summary>
/// Writes a piece's phrases, one after the other, for as long as somebody listens. Each has a band, a way through the chords and mostly a
/// melody of its own; now and then the key moves. The same seed gives the same music.
/// </summary>
sealed partial class Composer(Piece piece, uint seed)
{
    const int BeatsPerBar = 4;
    const int BarsPerChord = 2;
    const int ChordBeats = BeatsPerBar * BarsPerChord;
    const int PhrasesPerKey = 3;
    const int Steps = 7;

    /// <summary>Half steps to keys that share most of their notes with the present one.</summary>
    static readonly float[] moves = [-5, -2, 2, 5];
    readonly float[] voices = [piece.Key + 7, piece.Key + 12, piece.Key + 15];
    readonly List<Cue> cues = [];
    Grain grain = new(seed);
    int phrase;
    int band = -1;
    int theme = -1;
    float key = piece.Key;
    float start;

    /// <summary>How long a phrase lasts, in seconds.</summary>
    public float PhraseSeconds => piece.Beat * ChordBeats * piece.Journeys[0].Length;

    /// <summary>The notes of the next phrase, which begins at this second of the piece.</summary>
    public List<Cue> WritePhrase(float at)
    {
        cues.Clear();
        start = at;
        band = Other(band, piece.Bands.Length);
        if (phrase > 0 && phrase % PhrasesPerKey == 0)
            MoveKey();
        var journey = grain.Pick(piece.Journeys);
        for (var i = 0; i < journey.Length; i++)
            WriteChord(journey[i], i * ChordBeats, i / (float)journey.Length);
        WriteTheme(journey);
        if (Plays(Band.Surf))
            WriteSurf();
        if (Plays(Band.Sonar))
            WriteSonar();
        phrase++;
        return cues;
    }

    /// <summary>The first comes first, and none twice in a row.</summary>
    int Other(int last, int count) => last < 0 ? 0 : (last + 1 + grain.Below(count - 1)) % count;

    void MoveKey()
    {
        // Never far from home, or instruments leave the range in which they sound well.
        var moved = key + grain.Pick(moves);
        key = MathF.Abs(moved - piece.Key) <= 5 ? moved : piece.Key;
    }

    bool Plays(Band part) => (piece.Bands[band] & part) != 0;

    float KeyOf(int step) => key + (12 * (int)MathF.Floor(step / (float)Steps)) + piece.Mode[((step % Steps) + Steps) % Steps];

    void Play(Note note, float beat, float side, float space) =>
        // Nobody plays exactly on the beat.
        cues.Add(new Cue(start + (beat * piece.Beat) + grain.Between(0, 0.02f), note, side, space));

    uint Seed() => (uint)grain.Below(1 << 20);
}
