namespace Quarvel.Corvane;

/// <summary>
/// One of the tones in which a struck thing rings: its pitch as a multiple of the note's, its strength, and the seconds until half of it is
/// gone.
/// </summary>
readonly record struct Partial(float Ratio, float Strength, float HalfLife);
