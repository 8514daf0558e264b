namespace Quarvel.Corvane;

/// <summary>How a piece is composed: its speed, its chords, and who plays how often. Chords count half steps from D.</summary>
sealed record Playlist(string Name, float BarSeconds, int[][] Chords, int[] Scale)
{
    /// <summary>How likely the melody has a note on a beat, in percent.</summary>
    public int Melody { get; init; } = 30;
    public int Horns { get; init; }
    public int Drums { get; init; }
    public int Pulse { get; init; }
    public float Loudness { get; init; } = 0.5f;

    static readonly int[] minor = [0, 3, 5, 7, 10, 12, 15];
    static readonly int[] major = [0, 2, 4, 7, 9, 12, 14];

    /// <summary>A calm night, a watch before the battle, and the harbour afterwards.</summary>
    public static Playlist? Find(string name) => name switch
    {
        "Title" => new(name, 5.2f, [[0, 7, 15], [-4, 8, 12], [3, 10, 15], [-2, 5, 14]], minor) { Melody = 34, Horns = 18, Drums = 12 },
        "Game" => new(name, 4.4f, [[0, 7, 12], [0, 8, 12], [-2, 5, 12], [0, 3, 10]], minor) { Melody = 14, Drums = 40, Pulse = 70, Loudness = 0.42f },
        "EndScreen" => new(name, 4.8f, [[0, 7, 16], [5, 9, 12], [-3, 4, 12], [-5, 7, 14]], major) { Melody = 44, Horns = 34 },
        _ => null,
    };
}
