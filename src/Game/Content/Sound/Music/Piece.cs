namespace Quarvel.Corvane;

/// <summary>
/// What a playlist is composed from. Steps count within the mode, from its first note; 7 is the octave. All pieces share one melody, so
/// that the player knows them for relatives.
/// </summary>
sealed record Piece(string Name, float Beat, float Key, int[] Mode)
{
    static readonly int[] dorian = [0, 2, 3, 5, 7, 9, 10];
    static readonly int[] minor = [0, 2, 3, 5, 7, 8, 10];
    static readonly int[] mixolydian = [0, 2, 4, 5, 7, 9, 10];

    /// <summary>Roots of the chords of a phrase; each holds for two bars. None is the root of a diminished chord of the mode.</summary>
    public required int[][] Journeys { get; init; }

    /// <summary>Melodies of four bars: a step and how many beats it lasts. The first is the one that all pieces share.</summary>
    public required (int Step, float Beats)[][] Themes { get; init; }

    /// <summary>Who may play together. The first band opens the piece.</summary>
    public required Band[] Bands { get; init; }
    public float Loudness { get; init; } = 1;

    /// <summary>A calm night in the harbour, a watch before the battle, and the way home.</summary>
    public static IReadOnlyList<Piece> All =>
    [
        new("Title", 0.98f, 50, dorian)
        {
            Loudness = 0.6f,
            Journeys = [[0, 6, 3, 0], [0, 2, 6, 3], [0, 4, 3, 0], [0, 1, 2, 6], [0, 3, 6, 4]],
            Themes =
            [
                [(4, 3), (3, 1), (2, 2), (0, 2), (1, 3), (2, 1), (0, 4)],
                [(4, 2), (6, 2), (7, 3), (6, 1), (4, 2), (3, 2), (4, 4)],
                [(2, 1), (3, 1), (4, 2), (6, 3), (4, 1), (3, 2), (2, 1), (1, 1), (2, 4)],
            ],
            Bands =
            [
                Band.Air | Band.Sonar | Band.HarpTheme, Band.Air | Band.Sonar, Band.Air | Band.Harp | Band.Bass | Band.HornTheme,
                Band.Surf | Band.Choir | Band.Sonar, Band.Strings | Band.Harp | Band.CelloTheme, Band.Air | Band.Harp | Band.Bass,
                Band.Air | Band.Choir | Band.Bass | Band.HarpTheme, Band.Surf | Band.Bass | Band.ConcertinaTheme,
            ],
        },
        new("Game", 0.86f, 48, minor)
        {
            Loudness = 0.46f,
            Journeys = [[0, 0, 5, 0], [0, 3, 0, 6], [0, 5, 3, 0], [0, 6, 5, 5]],
            Themes = [[(4, 3), (3, 1), (2, 4), (0, 8)], [(0, 6), (1, 2), (2, 8)], [(4, 8), (5, 4), (4, 4)]],
            Bands =
            [
                Band.Strings | Band.Pulse, Band.Air | Band.Sonar, Band.Strings | Band.Pulse | Band.Drum,
                Band.Surf | Band.Pulse | Band.HornTheme, Band.Strings | Band.Bass | Band.Sonar,
                Band.Choir | Band.Pulse | Band.Drum, Band.Air | Band.Bass | Band.CelloTheme, Band.Strings | Band.Pulse | Band.Harp,
            ],
        },
        new("EndScreen", 0.82f, 55, mixolydian)
        {
            Loudness = 0.56f,
            Journeys = [[0, 3, 6, 0], [0, 4, 3, 0], [3, 0, 6, 0], [0, 6, 3, 4]],
            Themes =
            [
                [(4, 3), (3, 1), (2, 2), (0, 2), (1, 3), (2, 1), (0, 4)],
                [(4, 2), (5, 1), (4, 1), (2, 3), (4, 1), (7, 2), (6, 1), (5, 1), (4, 4)],
                [(0, 1), (1, 1), (2, 2), (4, 3), (5, 1), (4, 2), (3, 2), (2, 4)],
            ],
            Bands =
            [
                Band.Strings | Band.Harp | Band.Bass | Band.HornTheme, Band.Air | Band.Bass | Band.ConcertinaTheme,
                Band.Strings | Band.Harp | Band.Bass, Band.Strings | Band.Harp | Band.CelloTheme,
                Band.Air | Band.Choir | Band.HarpTheme, Band.Surf | Band.Harp | Band.Bass | Band.ConcertinaTheme,
            ],
        },
    ];
}
