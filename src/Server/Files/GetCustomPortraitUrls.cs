/*
 * Lists the player's checked pictures with their download addresses, along with his statistics and
 * attributes. It only reads, and a player without pictures gets an empty list.
 */
using Brinewake.Server.Cluster;
using Brinewake.Server.Players;
using Brinewake.Server.Scripts;
using Brinewake.Server.Storage;
using Microsoft.EntityFrameworkCore;

namespace Brinewake.Server.Files;

/// <summary>Tells the player where his own pictures lie.</summary>
sealed class GetCustomPortraitUrls(IDbContextFactory<ServerDatabase> databases, ServerAddresses servers)
    : NamedScript<GetCustomPortraitUrls.Request, GetCustomPortraitUrls.Answer>("GetCustomPortraitURLs")
{
    public sealed record Request;
    public sealed record Answer(Dictionary<string, long> Statistics, Dictionary<string, string> Attributes, Portrait[] FileList);
    public sealed record Portrait(string DownloadUrl, string CloudFilename);

    protected override async Task<Answer> Run(Player player, Request request)
    {
        await using var database = await databases.CreateDbContextAsync();
        // Uploads still waiting for their check are left out by the ending of their name. Only key
        // and name are fetched, which spares loading the pictures themselves.
        var files = await database.Files.Where(row => row.Player == player.Id && !row.Name.EndsWith(PortraitSlots.Unchecked)).OrderBy(static row => row.Name)
            .Select(static row => new { row.Key, row.Name }).ToListAsync();
        var server = new Uri(servers.Public);
        // The address is built from the key, while the name tells the game which slot the picture
        // fills.
        return new Answer(player.Record.Statistics, player.Record.Attributes,
            [.. files.Select(file => new Portrait(new Uri(server, Protocol.FilePath + file.Key).ToString(), file.Name))]);
    }
}
