/*
 * Turns a kind of statistic into a title and its value into text for the screen. Titles go through
 * TermOf to a term that Texts translates, except for defeats, whose title comes from the kind of
 * defeat. Values arrive boxed, as StatsSet.GetValue gives them, and are cast to the number type
 * that fits the statistic before Figures writes them. Counted puts a replacement in place of
 * numbers below 0.
 */
namespace Quarvel.Corvane;

/// <summary>Names what a player's record tells, and writes its figures.</summary>
public static class StatisticsHelper
{
    /// <summary>The kinds of defeat are told apart by <paramref name="defeat"/>.</summary>
    public static string GetLocalizedTitle(StatisticsType statisticsType, DefeatType? defeat = null)
    {
        // Has to come before TermOf, which knows no term for these two and would lead to the
        // warning. Suffered and caused get the same title for the same defeat, so the caller must
        // show which is meant.
        if (statisticsType is StatisticsType.DefeatSuffered or StatisticsType.DefeatCaused)
            return defeat is null ? "PARAM1 is null" : Texts.Of($"Statistics/{defeat}");
        // The pattern matches only a term that is not null, so a statistic missing from TermOf
        // falls through to the log and an empty title.
        if (TermOf(statisticsType) is { } term)
            return Texts.Of(term);
        Host.Current.Log.Warning($"No localization found for: {statisticsType}");
        return "";
    }

    /// <summary>What was never counted shows as a dash, where a number below 0 would say nothing.</summary>
    public static string GetFormattedValue(StatisticsType statisticsType, object? value) => statisticsType switch
    {
        StatisticsType.TotalScore or StatisticsType.TotalShots or StatisticsType.Hits or StatisticsType.Misses =>
            Figures.Write(QVHelper.SafeLongCast(value)),
        StatisticsType.BestScore or StatisticsType.CurrentRatedGames or StatisticsType.CurrentRatedGamesScore or StatisticsType.BattleRating
            or StatisticsType.BestBattleRating or StatisticsType.CurrentBattleRatedGames => Counted(QVHelper.SafeIntCast(value), "-"),
        StatisticsType.AverageScore or StatisticsType.CurrentRatedGamesAverageScore => Counted(QVHelper.SafeFloatCast(value), "N2", "-"),
        StatisticsType.WinRate or StatisticsType.HitRate => Counted(QVHelper.SafeFloatCast(value), "P2", "-"),
        StatisticsType.ShortestGame or StatisticsType.LongestGame => Counted(QVHelper.SafeIntCast(value), "0"),
        _ => Figures.Write(QVHelper.SafeIntCast(value)),
    };

    /// <summary>
    /// Expects a fraction where the format is P2, which multiplies by 100: 0.75 is written as 75
    /// percent. An empty set's -1 gives the replacement instead of minus 100 percent.
    /// </summary>
    static string Counted(float value, string format, string none) => value < 0 ? none : Figures.Write(value, format);
    /// <summary>
    /// The second argument is the replacement here, not a format as in the overload above. Any
    /// number below 0 is replaced, be it the -1 of a game length not yet known or
    /// StatisticDoesntExistError; 0 is written as a figure. Game lengths pass "0" as replacement,
    /// ratings and best score a dash.
    /// </summary>
    static string Counted(int value, string none) => value < 0 ? none : Figures.Write(value);

    /// <summary>
    /// These are terms to look up, not text to show, so their uneven spelling and capitals matter
    /// to the lookup. A new statistic needs an entry here, or its title stays empty. Some share a
    /// term, such as TotalGames and CurrentQualificationGames.
    /// </summary>
    static string? TermOf(StatisticsType statisticsType) => statisticsType switch
    {
        StatisticsType.FinishedGames => "Social/Finished Games",
        StatisticsType.UnfinishedGames => "Social/Unfinished Games",
        StatisticsType.SurrenderedGames => "Social/Honorable Retreats",
        StatisticsType.TotalScore => "Statistics/Total Score",
        StatisticsType.BestScore => "Statistics/Best Score",
        StatisticsType.AverageScore or StatisticsType.CurrentRatedGamesAverageScore => "Statistics/Average Score",
        StatisticsType.TotalGames or StatisticsType.CurrentQualificationGames => "Statistics/Total Games",
        StatisticsType.Wins => "Statistics/Wins",
        StatisticsType.Losses => "Statistics/Losses",
        StatisticsType.WinRate => "Statistics/Win Rate",
        StatisticsType.LongestWinStreak => "Statistics/Most Wins In A Row",
        StatisticsType.LongestLossStreak => "Statistics/Most Losses In A Row",
        StatisticsType.TotalShots => "Statistics/Total Shots",
        StatisticsType.Hits => "Statistics/Hits",
        StatisticsType.Misses => "Statistics/Misses",
        StatisticsType.HitRate => "Statistics/Hit Rate",
        StatisticsType.FirstShotHits => "Statistics/First Shot Hits",
        StatisticsType.TotalFirstShotHits => "Statistics/Total First Shot Hits",
        StatisticsType.FirstTurnSunk => "Statistics/Ships Sunk In Turn One",
        StatisticsType.TotalFirstTurnSunk => "Statistics/Total Ships Sunk In Turn One",
        StatisticsType.DominationVictories => "Statistics/Domination Victories",
        StatisticsType.GreaterDominationVictories => "Statistics/Greater Domination Victories",
        StatisticsType.ShortestGame => "Statistics/Fastest Game",
        StatisticsType.LongestGame => "Statistics/Longest Game",
        StatisticsType.TotalBlueprintsFound => "Statistics/Total Blueprints found",
        StatisticsType.Draw => "Statistics/Draws",
        StatisticsType.CurrentWinsInARow => "Statistics/Current Wins in A Row",
        StatisticsType.VictoryMedals => "Medals/medalTitle_VictoryMedal",
        StatisticsType.MedalsOfHonor => "Medals/medalTitle_MedalOfHonor",
        StatisticsType.GreaterMedalsOfHonor => "Medals/medalTitle_GreaterMedalOfHonor",
        StatisticsType.CurrentRatedGames => "ranked QM Games",
        StatisticsType.CurrentRatedGamesScore => "Score",
        StatisticsType.BattleRating => "Battle Rating",
        StatisticsType.BestBattleRating => "Statistics/best battle rating",
        StatisticsType.CurrentBattleRatedGames => "Statistics/current event games",
        _ => null,
    };
}
