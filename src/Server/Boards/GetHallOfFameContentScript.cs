/*
 * Answers with the rows of one hall: up to twenty champions, then the top three of the last closed
 * championship and, where the hall has one, of the last closed week. Winners that are due are
 * entered before the boards are read, so that the champions already include them.
 */
using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Boards;

sealed class GetHallOfFameContentScript(IGrainFactory grains, ScoreBook book, BoardPages pages)
    : Script<GetHallOfFameContent, GetHallOfFameContent.Answer>
{
    const int Champions = 20;
    const int Winners = 3;

    protected override async Task<GetHallOfFameContent.Answer> Run(Player player, GetHallOfFameContent request)
    {
        var hall = Halls.Find(request.ContentType) ?? throw new FormatException("There is no such hall.");
        await grains.GetGrain<IHallOfFame>(IHallOfFame.Name).TakeWinners();
        var rows = await pages.MakeRows([
            await Read(new BoardKey(hall.Champions, 0), Champions), await Read(FindLast(player, hall.Championship), Winners),
            .. hall.Weekly is null ? [] : new[] { await Read(FindLast(player, hall.Weekly), Winners) },
        ]);
        return new GetHallOfFameContent.Answer(new(rows[0]), new(rows[1]), rows.Length > 2 ? new(rows[2]) : null);
    }

    /// <summary>The last period that has closed.</summary>
    static BoardKey FindLast(Player player, string board)
    {
        var running = new BoardKey(board, new BoardKey(board, 0).Kind.FindVersion(player.Now));
        // Seasons are numbered two apart, as 14 and 16, so the way back is the kind's own step,
        // not 1.
        return running with { Version = running.Version - running.Kind.Step };
    }

    async Task<(BoardKey, BoardPart)> Read(BoardKey key, int count) => (key, await book.Find(key).Read(0, count));
}
