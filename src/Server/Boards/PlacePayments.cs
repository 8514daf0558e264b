using Brinewake.Server.Content;
using Brinewake.Server.Economy;
using Brinewake.Server.Players;
using Brinewake.Server.Storage;

namespace Brinewake.Server.Boards;

/// <summary>
/// Pays for places in boards that have closed. Nobody is paid when a period ends: what a player's places have brought is reckoned, booked and
/// counted once, in the commit of his next request for the general parameters.
/// </summary>
sealed class PlacePayments(ScoreBook book, ContentFiles content)
{
    public async Task Pay(Player player)
    {
        var closed = (await player.ReadScores()).Select(static score => (Score: score, new BoardKey(score.Board, score.Version).End))
            .Where(row => row.End + (2 * BoardGrain.Settling) <= player.Now).OrderBy(static row => row.End).ToList();
        foreach (var (score, _) in closed)
        {
            if (await book.FindFinalPlace(score) is not { Rank: > 0 } place)
                continue; // the board does not answer yet, or does not know him yet
            score.IsSettled = true;
            await player.WriteScore(score);
            await Pay(player, score, place);
        }
    }

    async Task Pay(Player player, Score score, BoardPlace place)
    {
        var kind = new BoardKey(score.Board, score.Version).Kind;
        var reward = new TournamentPayoutData(FindRules(kind) ?? []).GetPayoutReward(place.Rank, place.Size);
        if (reward.Written is null || kind.Result is not { } result)
            return;
        if (reward.Gold > 0)
            player.Earn(CurrencyId.Gold, reward.Gold);
        if (reward.EventCoins > 0)
            player.Earn(CurrencyId.EventCoins, reward.EventCoins);
        var hadLaurel = HasLaurel(player.Record, kind.Period);
        foreach (var (counter, added) in new RecordReader(reward.Written).Part("statistics").Entries)
            player.Record.Count(counter, QVHelper.SafeIntCast(added));
        var rewards = new Record(reward.Written);
        var title = place.Rank == 1 ? kind.FirstTitle + score.Version - 1 : null;
        if (title is not null)
            rewards["awardedTitleId"] = (long)title;
        var told = new Record
        {
            ["tRank"] = (long)place.Rank, ["hadLaurel"] = hadLaurel,
            ["tournament"] = new Record
            {
                ["leaderboardId"] = score.Board, ["leaderboardVersion"] = (long)score.Version, ["score"] = score.Points,
                ["tRank"] = (long)place.Rank, ["rewards"] = rewards,
            },
        };
        if (kind.Championship is not null)
            await AddToChampionship(player, kind.Championship, reward.Points, told);
        var adornments = kind.Championship is null ? reward.Points : 0;
        if (adornments > 0)
        {
            told["rewardPoints"] = (long)adornments;
            player.Record.Count(kind.Period == BoardPeriod.Week ? WaitingResults.PointsOfWeeks : WaitingResults.PointsOfMonths, adornments);
        }
        WaitingResults.Add(player.Record, new BoardResult($"{Guid.NewGuid()}", result.Group, result.Key, told, adornments)
        {
            BringsTitle = title is not null,
        });
    }

    /// <summary>Whether he has been first before, in any board of this kind: for weeks there is one laurel, for months and seasons another.</summary>
    static bool HasLaurel(PlayerRecord record, BoardPeriod period) => record.Statistics.Any(counter =>
        counter.Value > 0 && counter.Key.EndsWith(period == BoardPeriod.Week ? "WeeklyT1" : "ChampionshipT1", StringComparison.Ordinal));

    /// <summary>The points of a week go to the month that runs when they are paid.</summary>
    async Task AddToChampionship(Player player, string championship, int points, Record told)
    {
        if (points == 0)
            return;
        var before = (await ScoreBook.Open(player, championship)).Points;
        var month = await book.Add(player, championship, points);
        var progress = new Record { ["score"] = month.Points, ["previousScore"] = before };
        if (await book.FindPlace(player, month) is { } place)
            progress["rank"] = (long)place.Rank;
        (told["points"], told["progressChampionship"]) = ((long)points, progress);
    }

    List<object?>? FindRules(BoardKind kind) => content.Read<Record>("payouts").GetValueOrDefault(kind.Name) as List<object?>;
}
