/*
 * Gives the rows of a board from one index to another, counted from 0.
 */
using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Boards;

sealed class ReadLeaderboardService(ScoreBook book, BoardPages pages) : Service<ReadLeaderboard, LeaderboardRows>
{
    protected override async Task<LeaderboardRows> Run(Player player, ReadLeaderboard request)
    {
        var key = pages.Find(player, request.LeaderboardId, request.VersionId);
        if (request.StartIndex < 0 || request.EndIndex < request.StartIndex)
            throw new FormatException("A part begins before it ends.");
        // Both ends belong to the part: 0 to 9 makes 10 rows. Reckoning in long keeps a huge end
        // from overflowing.
        var count = (int)Math.Min((long)request.EndIndex - request.StartIndex + 1, LeaderboardRows.Most);
        return await pages.Make(key, await book.Find(key).Read(request.StartIndex, count));
    }
}
