/*
 * Maps a type of board, together with a rotation, a championship or a kind of knockout match, to
 * the id of the board, or to null where there is none. The overloads of GetLeaderboardId differ in
 * that second argument; the one for rotations hands types without an arm of their own to the
 * all-time, monthly and weekly lookups. Fixed ids come from LeaderboardId, but the season and
 * division of rated matches are settable properties of this class, so the same question may get
 * another answer later.
 */
namespace Quarvel.Corvane;

/// <summary>Which board is meant. Combinations without a board have no name.</summary>
public static partial class Leaderboard
{
    /// <summary>
    /// The arms are tried from the top. Banished and QuickmatchUnrated have one board whatever the
    /// rotation, and BattleRatedMatch must be settled before the general arms, whose lookups give
    /// null for it. Season and PreviousSeason share an id, so the id alone does not tell them
    /// apart; while no season runs it is the all-time one.
    /// </summary>
    public static string? GetLeaderboardId(LeaderboardType type, LeaderboardRotationType rotation) => (type, rotation) switch
    {
        (LeaderboardType.Banished, _) => LeaderboardId.BanishedQuickmatchAlltime,
        (LeaderboardType.QuickmatchUnrated, _) => LeaderboardId.QuickmatchAlltime,
        (LeaderboardType.BattleRatedMatch, LeaderboardRotationType.Alltime) => LeaderboardId.BattleRatedMatchAlltime,
        (LeaderboardType.BattleRatedMatch, LeaderboardRotationType.Season or LeaderboardRotationType.PreviousSeason) => BattleRatedMatchSeason,
        (LeaderboardType.BattleRatedMatch, _) => GetWeeklyBattleRatedId(BattleRatingMatchSettings.IsQualifying),
        (_, LeaderboardRotationType.Alltime) => GetAllTimeLeaderboardId(type),
        (_, LeaderboardRotationType.Monthly) => GetMonthlyLeaderboardId(type),
        (_, LeaderboardRotationType.Weekly) => GetWeeklyLeaderboardId(type),
        _ => null,
    };

    /// <summary>
    /// A null here is also logged for some types, so asking just to see whether a board exists can
    /// leave an error in the log.
    /// </summary>
    public static string? GetLeaderboardId(LeaderboardType type, LeaderboardChampionshipType championship)
    {
        var id = (type, championship) switch
        {
            (LeaderboardType.Quickmatch, LeaderboardChampionshipType.Weekly) => LeaderboardId.ChampQuickmatchWeekly,
            (LeaderboardType.Quickmatch, LeaderboardChampionshipType.Championship) => LeaderboardId.ChampQuickmatchChampionship,
            (LeaderboardType.Quickmatch, LeaderboardChampionshipType.AlltimeChampions) => LeaderboardId.ChampQuickmatchChampions,
            (LeaderboardType.Quickmatch, LeaderboardChampionshipType.Qualification) => LeaderboardId.ChampQuickmatchQualification,
            (LeaderboardType.Singleplayer, LeaderboardChampionshipType.Weekly) => LeaderboardId.ChampSingleplayerWeekly,
            (LeaderboardType.Singleplayer, LeaderboardChampionshipType.Championship) => LeaderboardId.ChampSingleplayerChampionship,
            (LeaderboardType.Singleplayer, LeaderboardChampionshipType.AlltimeChampions) => LeaderboardId.ChampSingleplayerChampions,
            _ => null,
        };
        // Social is warned of whatever the championship. Quickmatch and Singleplayer count a
        // missing board as an error, as with Singleplayer and Qualification; other types, such as
        // BattleRatedMatch, get their null silently.
        if (type == LeaderboardType.Social)
            Host.Current.Log.Warning("Social championship doesn't exist!");
        else if (id is null && type is LeaderboardType.Quickmatch or LeaderboardType.Singleplayer)
            Host.Current.Log.Error($"[{type}] There's no leaderboard for: {championship}");
        return id;
    }

    /// <summary>
    /// The type must be EliminationMatch; with another one even a known kind gives null.
    /// </summary>
    public static string? GetLeaderboardId(LeaderboardType type, LeaderboardEliminationMatchType elimination) => (type, elimination) switch
    {
        (LeaderboardType.EliminationMatch, LeaderboardEliminationMatchType.Alltime) => LeaderboardId.EliminationAlltime,
        (LeaderboardType.EliminationMatch, LeaderboardEliminationMatchType.FourPlayersWinners) => LeaderboardId.EliminationWinners4Players,
        (LeaderboardType.EliminationMatch, LeaderboardEliminationMatchType.EightPlayersWinners) => LeaderboardId.EliminationWinners8Players,
        _ => null,
    };

    /// <summary>
    /// QuickmatchUnrated shares the board of Quickmatch here. The monthly and weekly lookups give
    /// null for it, while GetLeaderboardId answers with the all-time board before it would reach
    /// them.
    /// </summary>
    public static string? GetAllTimeLeaderboardId(LeaderboardType type) => type switch
    {
        LeaderboardType.Singleplayer => LeaderboardId.SingleplayerAlltime,
        LeaderboardType.Quickmatch or LeaderboardType.QuickmatchUnrated => LeaderboardId.QuickmatchAlltime,
        LeaderboardType.Social => LeaderboardId.SocialAlltime,
        _ => null,
    };

    public static string? GetMonthlyLeaderboardId(LeaderboardType type) => type switch
    {
        LeaderboardType.Singleplayer => LeaderboardId.SingleplayerMonthly,
        LeaderboardType.Quickmatch => LeaderboardId.QuickmatchMonthly,
        LeaderboardType.Social => LeaderboardId.SocialMonthly,
        _ => null,
    };

    public static string? GetWeeklyLeaderboardId(LeaderboardType type) => type switch
    {
        LeaderboardType.Singleplayer => LeaderboardId.SingleplayerWeekly,
        LeaderboardType.Quickmatch => LeaderboardId.QuickmatchWeekly,
        LeaderboardType.Social => LeaderboardId.SocialWeekly,
        _ => null,
    };

    /// <summary>
    /// Qualifying players share one fixed board. Afterwards the id is the division that
    /// TakeDivisions last stored, which is null when the server named none, so callers must be
    /// ready for null.
    /// </summary>
    public static string? GetWeeklyBattleRatedId(bool isQualifying) =>
        isQualifying ? LeaderboardId.BattleRatedMatchQualificationWeekly : BattleRatedMatchWeeklyDivisionLeaderboardId;
}
