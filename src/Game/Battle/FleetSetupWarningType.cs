namespace Quarvel.Corvane;

/// <summary>Whether an opponent has met this placement before.</summary>
public enum FleetSetupWarningType
{
    None = 0,

    /// <summary>It was the last one used against him.</summary>
    Red = 1,
    Orange = 2,
}
