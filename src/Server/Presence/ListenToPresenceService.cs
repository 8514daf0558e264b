using Brinewake.Server.Players;
using Brinewake.Server.Scripts;
using Brinewake.Server.Storage;
using Microsoft.EntityFrameworkCore;

namespace Brinewake.Server.Presence;

sealed class ListenToPresenceService(IGrainFactory grains, IDbContextFactory<ServerDatabase> databases)
    : Service<ListenToPresence, ListenToPresence.Answer>
{
    const int Most = 300;

    protected override async Task<ListenToPresence.Answer> Run(Player player, ListenToPresence request)
    {
        // Waits for friends: it is they when nobody is named.
        var users = (request.Users ?? []).Distinct().Where(PlayerId.IsOne).ToArray();
        if (users.Length > Most)
            throw new FormatException($"One hears up to {Most} players at once.");
        // Whoever names made-up players, thousands after thousands, wakes nobody.
        await using var database = await databases.CreateDbContextAsync();
        var known = await database.Records.Where(row => row.Kind == PlayerRecord.Kind && users.Contains(row.Id)).Select(static row => row.Id)
            .ToHashSetAsync();
        users = [.. users.Where(known.Contains)];
        var states = await Task.WhenAll(users.Select(user => grains.GetGrain<IPresence>(user).Show()));
        foreach (var (user, state) in users.Zip(states))
        {
            player.Hear(TopicName.OfPresence(user), state.Order);
            if (request.IsMutual && state.IsOnline && user != player.Id)
                Invite(user, player.Id);
        }
        return new ListenToPresence.Answer([.. users.Zip(states, static (user, state) =>
            new ListenToPresence.Entry(new Sender(user), state.IsOnline, state.Activity is { } activity ? new Document(activity) : null))]);
    }

    /// <summary>His line begins to hear the other player by itself.</summary>
    void Invite(string user, string other) =>
        grains.GetGrain<IPlayer>(user).Tell((int)NoticeKind.Presence, Forms.Write(new TopicNotice(TopicName.OfPresence(other), 0))).Ignore();
}
