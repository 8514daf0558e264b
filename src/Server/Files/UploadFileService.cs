using System.Text.RegularExpressions;
using Brinewake.Server.Accounts;
using Brinewake.Server.Players;
using Brinewake.Server.Scripts;
using Brinewake.Server.Storage;
using Microsoft.EntityFrameworkCore;

namespace Brinewake.Server.Files;

/// <summary>The names are keys in a table and never paths, and the player's id is a part of each key.</summary>
sealed partial class UploadFileService(IDbContextFactory<ServerDatabase> databases) : Service<UploadFile, UploadedFile>(UploadFile.Name)
{
    protected override async Task<UploadedFile> Run(Player player, UploadFile request)
    {
        if (request.CloudPath != "portraits/" || !Slot().IsMatch(request.CloudFilename))
            throw new FormatException("There is no place for a file of this name.");
        if (request.Content.Length > UploadFile.LongestContent || !PngPicture.IsUpTo(UploadFile.LargestSide, request.Content))
            throw new FormatException("This is no PNG picture, or too large a one.");
        await using var database = await databases.CreateDbContextAsync();
        var isNew = !await database.Files.AnyAsync(row => row.Player == player.Id && row.Name == request.CloudFilename);
        var file = new StoredFile { Player = player.Id, Name = request.CloudFilename, Key = Secret.New(), Content = request.Content };
        player.Also(database => database.Entry(file).State = isNew ? EntityState.Added : EntityState.Modified);
        return new UploadedFile(new FileDetails(file.Key, file.Name));
    }

    [GeneratedRegex(@"\ACustomPortrait_[0-9]{1,2}\z")]
    private static partial Regex Slot();
}
