namespace Quarvel.Corvane;

/// <summary>How the rows of a board look.</summary>
public enum LeaderboardListEntryType
{
    Undefined = 0,
    ChampionshipWeekly = 1,
    ChampionshipMonthly = 2,
    Default = 3,
    ChampionshipQualification = 4,
    BattleRatedSalvo = 5,
}
