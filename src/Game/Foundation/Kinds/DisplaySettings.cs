namespace Quarvel.Corvane;

/// <summary>How much the machine is asked to draw. Stored as its number.</summary>
public enum DisplaySettings
{
    High = 0,

    /// <summary>Flat ships, no sea, no moving boards.</summary>
    Low = 1,
}
