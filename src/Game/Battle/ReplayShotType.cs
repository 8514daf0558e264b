namespace Quarvel.Corvane;

/// <summary>How a recorded shot was fired. Stored and sent as its number.</summary>
public enum ReplayShotType
{
    Default = 0,
    AiOverride = 1,
    AiTurnTimeOut = 2,
}
