namespace Brinewake.Wire;

/// <summary>
/// How often a player has finished in each tier of a championship is a statistic of the server, such as "champSpWeeklyT1". Games tell each other
/// of it under shorter keys, such as "cspwT1".
/// </summary>
public readonly record struct ChampionshipKeys(string Statistic, string Told)
{
    public static readonly ChampionshipKeys ComputerWeek = new("champSpWeeklyT", "cspwT");
    public static readonly ChampionshipKeys ComputerMonth = new("champSpChampionshipT", "cspcT");
    public static readonly ChampionshipKeys QuickMatchWeek = new("champQmWeeklyT", "cqmwT");
    public static readonly ChampionshipKeys QuickMatchMonth = new("champQmChampionshipT", "cqmcT");
    public static readonly ChampionshipKeys RatedSeason = new("brChampionshipT", "cbrcT");
    public static readonly ChampionshipKeys KnockoutWins = new("eliminationWinsP", "elimp");

    static readonly ChampionshipKeys[] all = [ComputerWeek, ComputerMonth, QuickMatchWeek, QuickMatchMonth, RatedSeason, KnockoutWins];

    /// <summary>Whether a statistic of the server counts what a player has won in this way.</summary>
    public static bool CountsVictories(string statistic) => Array.Exists(all, keys => statistic.StartsWith(keys.Statistic, StringComparison.Ordinal));

    /// <summary>The server's statistics under the keys of the games.</summary>
    public static Record Tell(IReadOnlyDictionary<string, long> statistics)
    {
        var told = new Record();
        foreach (var keys in all)
        {
            foreach (var (name, count) in statistics)
            {
                if (name.StartsWith(keys.Statistic, StringComparison.Ordinal))
                    told[keys.Told + name[keys.Statistic.Length..]] = count;
            }
        }
        return told;
    }

    /// <summary>Whether somebody with these placements, under the keys of the games, has won what the laurel stands for.</summary>
    public static bool Earn(LaurelType laurel, Record placements)
    {
        ChampionshipKeys[] boards = laurel switch
        {
            LaurelType.Champion => [QuickMatchMonth, ComputerMonth, RatedSeason],
            LaurelType.WeeklyWinner => [QuickMatchWeek, ComputerWeek],
            _ => [],
        };
        return Array.Exists(boards, board => QVHelper.SafeIntCast(placements.GetValueOrDefault(board.Told + "1")) > 0);
    }
}
