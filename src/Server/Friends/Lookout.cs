using Brinewake.Server.Players;
using Brinewake.Server.Presence;

namespace Brinewake.Server.Friends;

/// <summary>What a player may know of what others do. Who has blocked him has never been there.</summary>
sealed class Lookout(IGrainFactory grains, BlockLists blocks)
{
    /// <summary>In the order of the ids, which must be those of real players: each wakes a grain.</summary>
    public async Task<PresenceState[]> Show(string player, string[] others)
    {
        var hidden = await blocks.FindWhoBlocks(player, others);
        var states = await Task.WhenAll(others.Select(other => grains.GetGrain<IPresence>(other).Show()));
        return [.. others.Zip(states, (other, state) => hidden.Contains(other) ? new PresenceState(state.Order) : state)];
    }

    /// <summary>The same as games read it.</summary>
    public static ListenToPresence.Entry[] Tell(string[] players, PresenceState[] states) =>
    [
        .. players.Zip(states, static (player, state) =>
            new ListenToPresence.Entry(new Sender(player), state.IsOnline, state.Activity is { } activity ? new Document(activity) : null)),
    ];
}
