namespace Brinewake.Wire;

/// <summary>Why a connection ended. Stored and sent as its number.</summary>
public enum NetworkDisconnectReason
{
    None = 0,
    ConnectionRefused = 1,
    OpponentAborted = 2,
    OpponentFinishedGame = 3,
    AbortedSelf = 4,
    ClientTimeout = 5,
    OpponentAbortedCauseOfHonor = 6,
    ConnectionLost = 7,
    ServerTimeout = 8,
    OpponentConductedHonorableRetreat = 9,
    OpponentSurrendered = 10,
}
