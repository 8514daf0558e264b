namespace Quarvel.Corvane;

/// <summary>
/// What kind of match a <see cref="GameType"/> is. Ask for the kind, and for one single type only where the code is about no other: a new
/// way to play then finds its place by the lines below.
/// </summary>
public static class GameTypeKinds
{
    extension(GameType type)
    {
        /// <summary>Against the computer, or between two people who hand over the seat.</summary>
        public bool IsOnOneDevice => type is GameType.SinglePlayer or GameType.MultiPlayerHotSeated;

        /// <summary>Between two devices that need no server.</summary>
        public bool IsNearby => type is GameType.MultiPlayerWifi or GameType.MultiPlayerBluetooth;

        /// <summary>The server finds the opponent.</summary>
        public bool IsAgainstStranger => type is GameType.MultiPlayerQuickmatch or GameType.MultiPlayerBattleRatingMatch;

        /// <summary>Through the server, between two who know in which room they meet. A knockout match is one of these.</summary>
        public bool IsBetweenFriends => type is GameType.MultiPlayerPlayWithFriends or GameType.MultiPlayerPlayWithFriendsEliminationMatch;

        /// <summary>Belongs to a tournament and needs a winner.</summary>
        public bool IsKnockout => type is GameType.MultiPlayerPlayWithFriendsEliminationMatch;

        /// <summary>Something depends on the end, so the room on the server decides who has lost, and not the games.</summary>
        public bool IsJudged => type.IsKnockout || type is GameType.MultiPlayerBattleRatingMatch;

        /// <summary>Between two people who sit together, at one device or at two.</summary>
        public bool IsLocalMultiplayer => type is GameType.MultiPlayerHotSeated || type.IsNearby;
    }
}
