namespace Quarvel.Corvane;

public static class LeaderboardTypes
{
    extension(GameType type)
    {
        /// <summary>The ranking list on which such matches count.</summary>
        public LeaderboardType LeaderboardType => type switch
        {
            GameType.SinglePlayer => LeaderboardType.Singleplayer,
            GameType.MultiPlayerQuickmatch => LeaderboardType.Quickmatch,
            GameType.MultiPlayerBattleRatingMatch => LeaderboardType.BattleRatedMatch,
            { IsKnockout: true } => LeaderboardType.EliminationMatch,
            { IsBetweenFriends: true } or { IsNearby: true } => LeaderboardType.Social,
            _ => LeaderboardType.None,
        };
    }
}
