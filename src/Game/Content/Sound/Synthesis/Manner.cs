namespace Quarvel.Corvane;

/// <summary>How a bowed or blown note is played. Times are seconds.</summary>
sealed record Manner(float Attack, float Release)
{
    /// <summary>How many play together, and how far apart they are in tune, as a part of the pitch.</summary>
    public int Players { get; init; } = 1;
    public float Apart { get; init; } = 0.003f;

    /// <summary>How far the pitch trembles once the note stands.</summary>
    public float Vibrato { get; init; } = 0.003f;

    /// <summary>From 0, the soft colour, to 1, the loud one.</summary>
    public float Brightness { get; init; } = 0.5f;

    /// <summary>A struck tongue: the note begins loud and bright and falls back.</summary>
    public float Accent { get; init; }
}
