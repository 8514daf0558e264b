/*
 * Ranks the player and his friends among themselves in the running period of a board.
 */
using Brinewake.Server.Friends;
using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Boards;

sealed class ReadFriendsLeaderboardService(ScoreBook book, BoardPages pages, FriendLists friends) : Service<ReadFriendsLeaderboard, LeaderboardRows>
{
    protected override async Task<LeaderboardRows> Run(Player player, ReadFriendsLeaderboard request)
    {
        var key = pages.Find(player, request.LeaderboardId, ReadLeaderboard.Running);
        string[] all = [.. await friends.Find(player.Id), player.Id];
        var part = await book.Find(key).ReadAmong([.. all.Select(Guid.Parse)]);
        // They are ranked before the rows are cut, and First and Size stay as the board gave them.
        return await pages.Make(key, part with { Standings = [.. part.Standings.Take(LeaderboardRows.Most)] });
    }
}
