namespace Quarvel.Corvane;

/// <summary>Who plays in a phrase of the music, and in which role.</summary>
[Flags]
enum Band
{
    Surf = 1,
    Strings = 1 << 1,
    Choir = 1 << 2,
    Bass = 1 << 3,
    Harp = 1 << 4,
    Pulse = 1 << 5,
    Drum = 1 << 6,
    Sonar = 1 << 7,
    HarpTheme = 1 << 8,
    CelloTheme = 1 << 9,
    HornTheme = 1 << 10,
    ConcertinaTheme = 1 << 11,
    Air = Surf | Strings,
}
