using Brinewake.Server.Players;
using Brinewake.Server.Presence;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Friends;

/// <summary>Whoever is blocked sees the player go at once, and the player's other devices hide him, too.</summary>
sealed class UpdateBlacklistScript(IGrainFactory grains) : Script<UpdateBlacklist, DataStored>
{
    protected override async Task<DataStored> Run(Player player, UpdateBlacklist request)
    {
        var version = await player.ChangeData(BlockLists.Type, request.Blacklist, request.DataVersion);
        await grains.GetGrain<IPresence>(player.Id).HideFrom([.. BlockLists.Read(request.Blacklist.Text)]);
        var stored = DataStored.As(version);
        player.TellOtherDevices(NoticeKind.Data, stored);
        return stored;
    }
}
