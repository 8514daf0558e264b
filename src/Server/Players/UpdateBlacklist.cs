using Brinewake.Server.Scripts;

namespace Brinewake.Server.Players;

/// <summary>Stores whom the player does not want to hear.</summary>
sealed class UpdateBlacklist() : NamedScript<UpdateBlacklist.Request, DataStored>("UpdateBlacklist")
{
    public sealed record Request(Document Blacklist, string? LatestAdd = null, long? DataVersion = null);

    protected override async Task<DataStored> Run(Player player, Request request) =>
        DataStored.As(await player.ChangeData("Blacklist", request.Blacklist, request.DataVersion));
}
