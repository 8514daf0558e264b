using Brinewake.Server.Content;
using Brinewake.Server.Players;
using Brinewake.Server.Rooms;

namespace Brinewake.Server.Tournaments;

static class WaitingLists
{
    /// <summary>Banned players wait apart, and meet only each other.</summary>
    public static IWaitingList FindWaitingList(this IGrainFactory grains, ContentFiles content, Player player, string tournament) =>
        grains.GetGrain<IWaitingList>(content.FindLobby(player, $"{tournament}/"));

    /// <summary>Leaves the list in which he waits, if there is one.</summary>
    public static async Task StopWaiting(this IGrainFactory grains, Player player)
    {
        if (player.Record.WaitsIn is { } list)
            (await grains.GetGrain<IWaitingList>(list).Leave(player.Id)).Read<Document[]>();
        player.Record.WaitsIn = null;
    }
}
