/*
 * Adds a victory in the champions' board for whoever stands first in a closed championship period.
 * TakeWinners walks through the periods after the last one noted in the record, oldest first, and
 * Enter hands the victory and that note to one Store call before it tells the champions' board. A
 * noted period is passed over later, so asking again counts nobody twice.
 */
using Brinewake.Server.Storage;
using Microsoft.EntityFrameworkCore;

namespace Brinewake.Server.Boards;

sealed class HallOfFameGrain(IDbContextFactory<ServerDatabase> databases, Commits commits, TimeProvider time, ScoreBook book)
    : Owner<HallOfFameRecord>("halloffame", databases, commits, time), IHallOfFame
{
    readonly IDbContextFactory<ServerDatabase> databases = databases;

    public async Task TakeWinners()
    {
        foreach (var (board, champions) in Halls.Championships)
        {
            await using var database = await databases.CreateDbContextAsync();
            var step = new BoardKey(board, 0).Kind.Step;
            // With nothing noted yet it begins at the oldest stored score; without scores this is
            // null and the loop does not run.
            var next = Record.Entered.TryGetValue(board, out var entered) ? entered + step
                : await database.Scores.Where(row => row.Board == board).MinAsync(static row => (int?)row.Version);
            for (; next is { } version && new BoardKey(board, version).End + (2 * BoardGrain.Settling) <= Time.GetUtcNow(); next += step)
                await Enter(board, version, champions, database);
        }
    }

    async Task Enter(string board, int version, string champions, ServerDatabase database)
    {
        var top = await book.Find(new BoardKey(board, version)).Read(0, 1);
        // An empty period is noted too, or the next call could begin with it again.
        if (top.Standings is not [var winner])
        {
            Record.Entered[board] = version;
            await Store();
            return;
        }
        var player = $"{winner.Player}";
        var known = await database.Scores.AsNoTracking().FirstOrDefaultAsync(row => row.Player == player && row.Board == champions);
        var champion = known ?? new Score { Player = player, Board = champions };
        (champion.Points, champion.At, Record.Entered[board]) = (champion.Points + 1, Now, version);
        // The row was read untracked, so its state must say whether to insert or update it.
        await Store(database => database.Entry(champion).State = known is null ? EntityState.Added : EntityState.Modified);
        await book.Find(new BoardKey(champions, 0)).Put([new Standing(winner.Player, champion.Points, champion.At)]);
    }
}
