using Brinewake.Server.Players;

namespace Brinewake.Server.Boards;

/// <summary>Results of a player's places that his game has not stored yet. Each answer brings them, until a later request confirms them.</summary>
static class WaitingResults
{
    /// <summary>The statistics of the points for adornments that places have brought, and how a week's results are told from a month's.</summary>
    public const string PointsOfWeeks = "pointsDecoWeekly";
    public const string PointsOfMonths = "pointsDecoMonthly";
    const string Week = "weekly";

    /// <summary>Of several weeks away from the game the last one is told, but no title gets lost.</summary>
    public static void Add(PlayerRecord record, BoardResult result)
    {
        record.BoardResults.RemoveAll(older => (older.Group, older.Key, older.BringsTitle) == (result.Group, result.Key, false));
        record.BoardResults.Add(result);
    }

    /// <param name="stored">What a game has echoed of an earlier answer.</param>
    public static void Confirm(PlayerRecord record, string? stored)
    {
        if (stored is not null)
            record.BoardResults.RemoveAll(result => stored.Contains(result.Id, StringComparison.Ordinal));
    }

    public static GetGeneralParameters.Answer Tell(PlayerRecord record, GetGeneralParameters.Answer answer)
    {
        var told = record.BoardResults.DistinctBy(static result => (result.Group, result.Key)).ToList(); // the oldest of each kind
        if (told.Count == 0)
            return answer;
        return answer with
        {
            ResultsId = string.Join(' ', told.Select(static result => result.Id)),
            TournamentResults = Join(BoardKind.Tournaments) is { } tournaments ? new(tournaments) { ["progress"] = TellProgress(record, told) } : null,
            ChampionshipResults = Join(BoardKind.Championships),
            BattleRatedMatchResults = Join(BoardKind.RatedWeeks),
        };

        Record? Join(string group) => told.FindAll(result => result.Group == group) is { Count: > 0 } own
            ? new(own.Select(static result => KeyValuePair.Create(result.Key, (object?)result.Told))) : null;
    }

    /// <summary>The windows of the game add what each result has brought, so they begin with what was there before.</summary>
    static Record TellProgress(PlayerRecord record, List<BoardResult> told) => new()
    {
        ["currentPointsDecoWeekly"] = record.Statistics.GetValueOrDefault(PointsOfWeeks) - Sum(record.BoardResults, isWeekly: true),
        ["currentPointsDecoMonthly"] = record.Statistics.GetValueOrDefault(PointsOfMonths) - Sum(record.BoardResults, isWeekly: false),
        ["newPointsDecoWeekly"] = Sum(told, isWeekly: true),
        ["newPointsDecoMonthly"] = Sum(told, isWeekly: false),
    };

    static long Sum(List<BoardResult> results, bool isWeekly) =>
        results.Where(result => result.Key.StartsWith(Week, StringComparison.Ordinal) == isWeekly).Sum(static result => result.Points);
}
