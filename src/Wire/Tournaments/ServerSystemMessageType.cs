namespace Brinewake.Wire;

/// <summary>What the server itself tells a player who waits for a public tournament. They travel by their names.</summary>
public enum ServerSystemMessageType
{
    Unknown = 0,

    /// <summary>Both tell of a "matchmakingId" and the player's "userSummary".</summary>
    EliminationMatchmakingUpdateAddParticipant = 1,
    EliminationMatchmakingUpdateRemoveParticipant = 2,

    /// <summary>Its "matchId" and "ownerId" lead to the tournament.</summary>
    EliminationMatchmakingUpdateMatchCreated = 3,
}
