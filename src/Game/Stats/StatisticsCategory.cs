namespace Quarvel.Corvane;

/// <summary>The sections in which the player's record is shown.</summary>
public enum StatisticsCategory
{
    None = -1,
    General = 0,
    Quickmatch = 1,
    PlayWithFriends = 2,
    SinglePlayer = 3,
    LocalMultiplayer = 4,
    BattleRatedMatch = 5,
    EliminationMatch = 6,
}
