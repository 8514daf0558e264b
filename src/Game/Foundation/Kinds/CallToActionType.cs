namespace Quarvel.Corvane;

/// <summary>The ways to play that a player is invited to try. Stored and sent as its name.</summary>
public enum CallToActionType
{
    None = 0,
    TryBattleRatedMatch = 1,
    TryQuickMatch = 2,
    TryPlayWithFriends = 3,
}
