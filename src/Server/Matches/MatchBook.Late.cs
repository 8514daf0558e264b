using Brinewake.Server.Economy;
using Brinewake.Server.Players;

namespace Brinewake.Server.Matches;

/// <summary>
/// Matches whose report comes after that of a newer one. A player gains nothing by being late: his report is judged like any other, and each
/// match counts once.
/// </summary>
sealed partial class MatchBook
{
    const int MostLate = 5;
    static readonly TimeSpan latest = TimeSpan.FromDays(30);

    /// <summary>What a settled match may change.</summary>
    static readonly string[] settled = [Unfinished, RatedCalendar.Ranked, RatedCalendar.Rated, RatedCalendar.Rating];

    void AwaitReport(Player player, OpenMatch match, Counters before)
    {
        var now = Counters.Of(player);
        var changes = settled.Index().ToDictionary(static name => name.Item, name => now.Statistics[name.Index] - before.Statistics[name.Index]);
        // Whoever has no rating yet has lost it from the first one.
        if (changes[RatedCalendar.Rating] != 0 && before.Statistics[Array.IndexOf(settled, RatedCalendar.Rating)] == 0)
            changes[RatedCalendar.Rating] -= Rules.Rating.First;
        var late = player.Record.LateMatches;
        late.Add(new LateMatch(match, player.Record.Week, changes, now.Tickets - before.Tickets));
        late.RemoveRange(0, Math.Max(0, late.Count - MostLate));
    }

    /// <summary>
    /// The match of a late report, as if it had not been settled. None when there is none, when its ticket is spent, or when it is rated and of
    /// another week: the ratings have been reckoned since.
    /// </summary>
    static OpenMatch? Reopen(Player player, MatchEnd end, bool isRated)
    {
        var oldest = (player.Now - latest).ToUnixTimeMilliseconds();
        var found = player.Record.LateMatches.Find(late =>
            late.Match.Call is { } call && call == end.Begun && late.Match.Rated is not null == isRated && late.Match.At > oldest);
        if (found is not { } late || (isRated && late.Week != player.Record.Week)
            || (late.Tickets > 0 && !player.Spend(CurrencyId.BattleRatedGameTickets, late.Tickets)))
            return null;
        player.Record.LateMatches.Remove(late);
        foreach (var (name, change) in late.Changes)
        {
            if (change != 0 && (name != RatedCalendar.Ranked || late.Week == player.Record.Week))
                player.Record.Statistics[name] = Math.Max(0, player.Record.Statistics.GetValueOrDefault(name) - change);
        }
        return late.Match;
    }

    sealed record Counters(long[] Statistics, long Tickets)
    {
        public static Counters Of(Player player) => new(
            [.. settled.Select(name => player.Record.Statistics.GetValueOrDefault(name))],
            player.Record.Currencies.GetValueOrDefault(CurrencyId.BattleRatedGameTickets));
    }
}
