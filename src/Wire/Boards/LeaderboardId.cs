/*
 * Holds the fixed board names as the exact strings that calls such as ReadLeaderboard,
 * ReadOwnPlace and ReadFriendsLeaderboard carry in their LeaderboardId. Those calls take a plain
 * string, so the compiler catches no misspelt or unknown name. A name says nothing of which week
 * or month is meant: that goes separately, as the VersionId of a call that has one. Being
 * constants, the values are copied into whatever assembly uses them, which must be built again
 * after a change.
 */
namespace Brinewake.Wire;

/// <summary>The names of the boards. Those of the weekly divisions of rated matches, the server makes up.</summary>
public static class LeaderboardId
{
    public const string SingleplayerAlltime = "singleplayer_alltime";
    public const string SingleplayerMonthly = "singleplayer_monthly";
    public const string SingleplayerWeekly = "singleplayer_weekly";
    public const string QuickmatchAlltime = "quickmatch_alltime";
    public const string QuickmatchMonthly = "quickmatch_monthly";
    public const string QuickmatchWeekly = "quickmatch_weekly";
    public const string SocialAlltime = "social_alltime";
    public const string SocialMonthly = "social_monthly";
    public const string SocialWeekly = "social_weekly";
    public const string ChampQuickmatchWeekly = "champ_quickmatch_weekly";
    /// <summary>
    /// "Championship" means the month's contest here, as in ChampionshipKeys, where QuickMatchMonth
    /// counts under "champQmChampionshipT".
    /// </summary>
    public const string ChampQuickmatchChampionship = "champ_quickmatch_championship";
    public const string ChampQuickmatchChampions = "champ_quickmatch_champions";
    public const string ChampQuickmatchQualification = "champ_quickmatch_qualification";
    public const string ChampSingleplayerWeekly = "champ_singleplayer_weekly";
    public const string ChampSingleplayerChampionship = "champ_singleplayer_championship";
    public const string ChampSingleplayerChampions = "champ_singleplayer_champions";
    public const string BanishedQuickmatchAlltime = "banished_quickmatch_alltime";
    public const string BattleRatedMatchAlltime = "battleratedmatch_alltime";
    public const string BattleRatedMatchQualificationWeekly = "battleratedmatch_qualification_weekly";
    public const string EliminationAlltime = "elimination_alltime";
    public const string EliminationWinners4Players = "elimination_winner_alltime_p4";
    public const string EliminationWinners8Players = "elimination_winner_alltime_p8";

    /// <summary>The attribute of a player that names his division of this week.</summary>
    public const string DivisionAttribute = "weeklyBattleRatedMatchDivisionLeaderboardId";
}
