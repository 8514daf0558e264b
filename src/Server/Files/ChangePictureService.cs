/*
 * Sets or clears the address of a player's picture. A new address must pass IsForOthers, which
 * sends addresses on this cluster's own servers on to IsHis and holds foreign ones to rules about
 * scheme and host.
 */
using Brinewake.Server.Cluster;
using Brinewake.Server.Players;
using Brinewake.Server.Scripts;
using Brinewake.Server.Storage;
using Microsoft.EntityFrameworkCore;

namespace Brinewake.Server.Files;

sealed class ChangePictureService(ServerAddresses servers, IDbContextFactory<ServerDatabase> databases)
    : Service<ChangePicture, Done>
{
    const int Longest = 500;

    protected override async Task<Done> Run(Player player, ChangePicture request)
    {
        // An empty address skips the checks, so even a player who may not show pictures can clear
        // his.
        if (request.PictureUrl.Length > 0)
        {
            PortraitSlots.Examine(player);
            if (!await IsForOthers(player, request.PictureUrl))
                throw new FormatException("Others cannot load a picture from there.");
        }
        player.Record.PictureUrl = request.PictureUrl.Length > 0 ? request.PictureUrl : null;
        return new Done();
    }

    /// <summary>Other games will load it, so it must not lead them into their own machine or home.</summary>
    async Task<bool> IsForOthers(Player player, string address)
    {
        if (address.Length > Longest || !Uri.TryCreate(address, UriKind.Absolute, out var uri))
            return false;
        // Below a server's file path, the rest of the path is taken as the key and must belong to
        // the player. Elsewhere only https with a host name will do: an address with a bare IP
        // number is refused.
        return (await servers.FindAll()).Any(server => new Uri(new Uri(server), Protocol.FilePath).IsBaseOf(uri))
            ? await IsHis(player, uri.AbsolutePath[Protocol.FilePath.Length..])
            : uri.Scheme == Uri.UriSchemeHttps && uri.HostNameType == UriHostNameType.Dns && !uri.IsLoopback;
    }

    /// <summary>Nobody wears another player's face, or one that has not been checked.</summary>
    async Task<bool> IsHis(Player player, string key)
    {
        await using var database = await databases.CreateDbContextAsync();
        return await database.Files.AnyAsync(row => row.Player == player.Id && row.Key == key && !row.Name.EndsWith(PortraitSlots.Unchecked));
    }
}
