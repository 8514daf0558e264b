using Brinewake.Server.Scripts;

namespace Brinewake.Server.Players;

sealed class UpdateBlacklistScript : Script<UpdateBlacklist, DataStored>
{
    protected override async Task<DataStored> Run(Player player, UpdateBlacklist request) =>
        DataStored.As(await player.ChangeData(BlockLists.Type, request.Blacklist, request.DataVersion));
}
