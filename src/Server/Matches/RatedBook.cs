using Brinewake.Server.Content;
using Brinewake.Server.Players;
using Brinewake.Server.Rooms;

namespace Brinewake.Server.Matches;

/// <summary>What rated matches make of the players' ratings, and the list of them that each player reads.</summary>
sealed class RatedBook(ContentFiles content, PlayerRecords records, Referee referee, RatedBoards boards)
{
    const string History = "BattleRatedGamesHistory";
    const int LongestHistory = 50;

    MatchRules.RatingRule Rule => MatchRules.Of(content).Rating;

    /// <summary>Whoever has played none, or has ended his account, counts as a beginner.</summary>
    public async Task<int> FindRating(string player) => await records.Find(player) is { } record ? FindRating(record) : Rule.First;

    /// <param name="result">1 for a win, 0 for a defeat, as the player tells it. What the room has seen goes before.</param>
    /// <param name="details">What the player reads of it later.</param>
    /// <returns>What it counts as; none when it has not been.</returns>
    public async Task<double?> Count(Player player, OpenMatch match, double result, Record details)
    {
        var opponent = match.Rated!;
        var seen = await referee.TakeEnd(player, match, result);
        result = seen?.ResultOf(player.Id) ?? (seen?.Gone == player.Id ? 0 : result); // who has left has not won
        if (result < 1 && seen?.IsStakedOnlyBy(player.Id) == true)
        {
            MatchBook.TakeOff(player, match); // the other one has never begun it, and risks nothing
            return null;
        }
        await TakeBack(player);
        var own = FindRating(player.Record);
        var end = new RatedEnd(opponent.Id, result, 0, match.Meeting, match.Room);
        if (result == 1 && (seen?.HasKeptOut(player.Id) == true || await IsClaimedByOpponent(player.Id, end, seen)))
            result = seen?.Judge(player.Id) ?? 0.5;
        var rating = Rule.FindNext(own, opponent.Rating, result);
        var isAsTold = result > 0 && result == end.Result;
        player.Record.LastRated = end with { Undue = isAsTold ? rating - Rule.FindNext(own, opponent.Rating, result - 0.5) : 0 };
        player.Record.Statistics[RatedCalendar.Rating] = rating;
        player.Record.Count(RatedCalendar.Rated);
        await boards.Enter(player, rating);
        var known = details.GetValueOrDefault("opponent") as Record ?? [];
        details["opponent"] = new Record(known) { ["name"] = opponent.Name, ["battleRating"] = (long)opponent.Rating };
        (details["date"], details["result"], details["oldRating"], details["newRating"]) = (match.At, result, (long)own, (long)rating);
        var history = await ReadHistory(player);
        history.RemoveAll(entry => Json.AsRecord(entry).GetValueOrDefault("date") is long date && date == match.At); // told late
        await WriteHistory(player, history.Append(details));
        return result;
    }

    /// <summary>
    /// A win that both have claimed is a draw, unless the room has seen more; and who has claimed one and then left has none. Nor does a
    /// draw help who is beaten later. Whoever told it before the end learns it with his next match.
    /// </summary>
    public async Task TakeBack(Player player)
    {
        if (player.Record.LastRated is not { Undue: > 0 } end)
            return;
        var seen = await referee.Find(player, end.Room, end.Meeting);
        var isKnown = seen is { IsOver: true } || seen?.Gone == player.Id || seen?.HasKeptOut(player.Id) == true;
        if (!isKnown && !await IsClaimedByOpponent(player.Id, end, seen))
            return;
        player.Record.LastRated = end with { Undue = 0 };
        var result = seen?.Judge(player.Id) ?? 0.5;
        if (result >= end.Result)
            return;
        var rating = Math.Max(0, FindRating(player.Record) - (int)(2 * end.Undue * (end.Result - result)));
        (player.Record.Statistics[RatedCalendar.Rating], player.Record.Recounted) = (rating, result);
        await boards.Correct(player, rating);
        var history = await ReadHistory(player);
        if (history.LastOrDefault() is Record last)
            (last["result"], last["newRating"]) = (result, (long)rating);
        await WriteHistory(player, history);
    }

    static async Task<List<object?>> ReadHistory(Player player) => await player.ReadDocument(History) is { } text
        ? Json.AsList(Json.AsRecord(Json.Read(text)).GetValueOrDefault("history")) : [];

    static Task WriteHistory(Player player, IEnumerable<object?> history) =>
        player.WriteDocument(History, Json.Write(new Record { ["history"] = history.TakeLast(LongestHistory).ToList() }));

    /// <summary>Who has gone before this player could be back takes no win from him by claiming it.</summary>
    async Task<bool> IsClaimedByOpponent(string player, RatedEnd end, Meeting? seen) => seen?.Deserter != end.Opponent
        && (await records.Find(end.Opponent))?.LastRated is { Result: 1 } other && other.Opponent == player && other.Meeting == end.Meeting;

    int FindRating(PlayerRecord record) => (int)record.Statistics.GetValueOrDefault(RatedCalendar.Rating, Rule.First);
}
