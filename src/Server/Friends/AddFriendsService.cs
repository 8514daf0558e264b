/*
 * Adds players to the caller's own list of friends and lets his line hear their presence. All
 * checks come before the first change, so a refused call adds nobody. Only his side is written:
 * the others' lists stay as they are.
 */
using Brinewake.Server.Players;
using Brinewake.Server.Scripts;
using Brinewake.Server.Storage;
using Microsoft.EntityFrameworkCore;

namespace Brinewake.Server.Friends;

/// <summary>Nobody is made his own friend, or another's twice. Who has blocked the player does not show it here, but stays unseen.</summary>
sealed class AddFriendsService(IDbContextFactory<ServerDatabase> databases) : Service<AddFriends, Done>
{
    protected override async Task<Done> Run(Player player, AddFriends request)
    {
        // Repeated ids are dropped first, so the limit below counts different players.
        var wanted = request.ProfileIds.Distinct().ToArray();
        if (wanted.Length is 0 or > AddFriends.Most || !Array.TrueForAll(wanted, PlayerId.IsOne) || wanted.Contains(player.Id))
            throw new FormatException("These can't be friends.");
        await using var database = await databases.CreateDbContextAsync();
        var friends = await database.Friends.Where(row => row.Player == player.Id).Select(static row => row.Friend).ToListAsync();
        var strangers = wanted.Except(friends).ToArray();
        // One unknown id refuses the whole call: of three strangers with two records, 2 < 3
        // throws.
        if (await database.Records.CountAsync(row => row.Kind == PlayerRecord.Kind && strangers.Contains(row.Id)) < strangers.Length)
            throw new Refusal(StatusCodes.Status404NotFound, Reason.UnknownProfile, "There is no such player.");
        // Those who are friends already take no second place, so asking for them again succeeds
        // even with a full list.
        if (friends.Count + strangers.Length > AddFriends.Most)
            throw new Refusal(StatusCodes.Status409Conflict, Reason.ListFull, "Your list of friends is full.");
        var now = player.Now.ToUnixTimeMilliseconds();
        player.Also(database => database.Friends.AddRange(
            strangers.Select(friend => new Friendship { Player = player.Id, Friend = friend, At = now })));
        foreach (var friend in strangers)
            player.Hear(TopicName.OfPresence(friend), 0); // how it stands now comes down the line
        return new Done();
    }
}
