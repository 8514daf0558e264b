using Brinewake.Server.Players;
using Brinewake.Server.Presence;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Friends;

/// <summary>Whoever is blocked sees the player go at once.</summary>
sealed class UpdateBlacklistScript(IGrainFactory grains) : Script<UpdateBlacklist, DataStored>
{
    protected override async Task<DataStored> Run(Player player, UpdateBlacklist request)
    {
        var version = await player.ChangeData(BlockLists.Type, request.Blacklist, request.DataVersion);
        await grains.GetGrain<IPresence>(player.Id).HideFrom([.. BlockLists.Read(request.Blacklist.Text)]);
        return DataStored.As(version);
    }
}
