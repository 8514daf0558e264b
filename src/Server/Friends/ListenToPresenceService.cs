/*
 * Has the player's line hear the presence of the players he names, or of his friends if he names
 * none, and answers with how they stand now. If the request is mutual, those who are online are
 * told to hear him too.
 */
using Brinewake.Server.Players;
using Brinewake.Server.Scripts;
using Brinewake.Server.Storage;
using Microsoft.EntityFrameworkCore;

namespace Brinewake.Server.Friends;

sealed class ListenToPresenceService(IGrainFactory grains, IDbContextFactory<ServerDatabase> databases, FriendLists friends, Lookout lookout)
    : Service<ListenToPresence, ListenToPresence.Answer>
{
    const int Most = 300;

    protected override async Task<ListenToPresence.Answer> Run(Player player, ListenToPresence request)
    {
        // Only a missing list means his friends; an empty one stays empty and hears nobody.
        var users = request.Users is { } named ? await FindKnown(named) : await friends.Find(player.Id);
        var states = await lookout.Show(player.Id, users);
        foreach (var (user, state) in users.Zip(states))
        {
            player.Hear(TopicName.OfPresence(user), state.Order);
            // The player himself may be among the named, and needs no invitation to his own
            // presence.
            if (request.IsMutual && state.IsOnline && user != player.Id)
                Invite(user, player.Id);
        }
        return new ListenToPresence.Answer(Lookout.Tell(users, states));
    }

    /// <summary>Whoever names made-up players, thousands after thousands, wakes nobody.</summary>
    async Task<string[]> FindKnown(string[] named)
    {
        var users = named.Distinct().Where(PlayerId.IsOne).ToArray();
        // Counted after repeated and malformed ids are gone: 400 entries with 250 different
        // players pass.
        if (users.Length > Most)
            throw new FormatException($"One hears up to {Most} players at once.");
        await using var database = await databases.CreateDbContextAsync();
        var known = await database.Records.Where(row => row.Kind == PlayerRecord.Kind && users.Contains(row.Id)).Select(static row => row.Id)
            .ToHashSetAsync();
        // Filters the named ids rather than returning the set, which keeps the order of the
        // request.
        return [.. users.Where(known.Contains)];
    }

    /// <summary>His line begins to hear the other player by itself.</summary>
    void Invite(string user, string other) =>
        grains.GetGrain<IPlayer>(user).Tell((int)NoticeKind.Presence, Forms.Write(new TopicNotice(TopicName.OfPresence(other), 0))).Ignore();
}
