using Brinewake.Server.Players;
using Brinewake.Server.Scripts;
using Brinewake.Server.Storage;
using Microsoft.EntityFrameworkCore;

namespace Brinewake.Server.Files;

/// <summary>
/// Takes a picture and keeps it beside the player's last one until it has been checked. The names are keys in a table and never paths, and
/// the player's id is a part of each key.
/// </summary>
sealed class UploadFileService(IDbContextFactory<ServerDatabase> databases, PortraitSlots slots)
    : Service<UploadFile, UploadedFile>
{
    protected override async Task<UploadedFile> Run(Player player, UploadFile request)
    {
        if (request.CloudPath != PortraitFile.Path)
            throw new FormatException("There is no such folder.");
        slots.Find(player, request.CloudFilename);
        if (request.Content.Length > UploadFile.LongestContent || PngPicture.Redraw(request.Content, UploadFile.LargestSide) is not { } content)
            throw new FormatException("This is no square PNG picture, or too large a one.");
        var name = request.CloudFilename + PortraitSlots.Unchecked;
        await using var database = await databases.CreateDbContextAsync();
        var isNew = !await database.Files.AnyAsync(row => row.Player == player.Id && row.Name == name);
        var file = new StoredFile { Player = player.Id, Name = name, Key = Secret.New(), Content = content };
        player.Also(database => database.Entry(file).State = isNew ? EntityState.Added : EntityState.Modified);
        // Not its key: whoever knew that could show the picture before anybody has looked at it.
        return new UploadedFile(new FileDetails(Secret.Hash(file.Key), request.CloudFilename));
    }
}
