namespace Quarvel.Corvane;

/// <summary>Why a match ended early. Stored and sent as its number.</summary>
public enum AbortReason
{
    None = 0,
    SystemError = 1,
    PlayerDecision = 2,
    Surrender = 3,
    OpponentSurrendered = 4,
}
