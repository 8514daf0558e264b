/*
 * Answers with the addresses of the player's own pictures, built from the server's public address,
 * the file path and each key. Statistics and attributes come straight from his record.
 */
using Brinewake.Server.Cluster;
using Brinewake.Server.Players;
using Brinewake.Server.Scripts;
using Brinewake.Server.Storage;
using Microsoft.EntityFrameworkCore;

namespace Brinewake.Server.Files;

/// <summary>Tells the player where his own pictures lie.</summary>
sealed class GetCustomPortraitUrlsScript(IDbContextFactory<ServerDatabase> databases, ServerAddresses servers)
    : Script<GetCustomPortraitUrls, GetCustomPortraitUrls.Answer>
{
    protected override async Task<GetCustomPortraitUrls.Answer> Run(Player player, GetCustomPortraitUrls request)
    {
        await using var database = await databases.CreateDbContextAsync();
        // The ending marks pictures not yet checked, which must not be listed; the order by name
        // keeps the list the same from call to call.
        var files = await database.Files.Where(row => row.Player == player.Id && !row.Name.EndsWith(PortraitSlots.Unchecked))
            .OrderBy(static row => row.Name)
            .Select(static row => new { row.Key, row.Name }).ToListAsync();
        var server = new Uri(servers.Public);
        return new GetCustomPortraitUrls.Answer(player.Record.Statistics, player.Record.Attributes,
            [.. files.Select(file => new GetCustomPortraitUrls.Portrait(new Uri(server, Protocol.FilePath + file.Key).ToString(), file.Name))]);
    }
}
