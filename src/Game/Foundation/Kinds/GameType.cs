namespace Quarvel.Corvane;

/// <summary>How a match is played. Stored and sent as its number.</summary>
public enum GameType
{
    None = 0,
    SinglePlayer = 1,
    MultiPlayerHotSeated = 2,
    MultiPlayerQuickmatch = 3,
    MultiPlayerWifi = 4,
    MultiPlayerBluetooth = 5,
    MultiPlayerPlayWithFriends = 6,
    MultiPlayerBattleRatingMatch = 7,
    MultiPlayerPlayWithFriendsEliminationMatch = 8,
}
