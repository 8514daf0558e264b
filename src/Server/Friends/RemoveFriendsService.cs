/*
 * Takes players out of the caller's own list of friends and stops his line from hearing them.
 * Their lists keep him.
 */
using Brinewake.Server.Players;
using Brinewake.Server.Scripts;
using Brinewake.Server.Storage;
using Microsoft.EntityFrameworkCore;

namespace Brinewake.Server.Friends;

sealed class RemoveFriendsService(IDbContextFactory<ServerDatabase> databases) : Service<RemoveFriends, Done>
{
    protected override async Task<Done> Run(Player player, RemoveFriends request)
    {
        // Repeated ids count here, unlike when friends are added.
        if (request.ProfileIds.Length > AddFriends.Most)
            throw new FormatException("Nobody has so many friends.");
        await using var database = await databases.CreateDbContextAsync();
        var going = await database.Friends.AsNoTracking()
            .Where(row => row.Player == player.Id && request.ProfileIds.Contains(row.Friend)).ToListAsync();
        // Ids that are not on his list are passed over, so removing somebody twice succeeds and
        // changes nothing.
        if (going.Count == 0)
            return new Done();
        player.Also(database => database.Friends.RemoveRange(going));
        going.ForEach(row => player.Leave(TopicName.OfPresence(row.Friend)));
        return new Done();
    }
}
