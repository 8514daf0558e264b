/*
 * Gives the player's row among his neighbours, or the top for who is not in the board.
 */
using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Boards;

sealed class ReadOwnPlaceService(ScoreBook book, BoardPages pages) : Service<ReadOwnPlace, LeaderboardRows>
{
    protected override async Task<LeaderboardRows> Run(Player player, ReadOwnPlace request)
    {
        var key = pages.Find(player, request.LeaderboardId, request.VersionId);
        // One row is his own, so both sides share the rest.
        var neighbours = Math.Clamp(request.Neighbours, 1, (LeaderboardRows.Most - 1) / 2);
        return await pages.Make(key, await book.Find(key).ReadAround(Guid.Parse(player.Id), neighbours));
    }
}
