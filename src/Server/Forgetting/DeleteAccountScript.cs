using Brinewake.Server.Channels;
using Brinewake.Server.Messages;
using Brinewake.Server.Players;
using Brinewake.Server.Scripts;
using Brinewake.Server.Storage;
using Brinewake.Server.Talk;
using Microsoft.EntityFrameworkCore;

namespace Brinewake.Server.Forgetting;

/// <summary>
/// Removes all that is known of the player but his id. What others keep of his words goes first: a server that dies then can begin again.
/// </summary>
sealed class DeleteAccountScript(IGrainFactory grains, IDbContextFactory<ServerDatabase> databases)
    : Script<DeleteAccount, Done>
{
    protected override async Task<Done> Run(Player player, DeleteAccount request)
    {
        var id = player.Id;
        await using var database = await databases.CreateDbContextAsync();
        await ForgetWords(id, database);
        var doors = await database.Identities.AsNoTracking().Where(row => row.Player == id).ToListAsync();
        var documents = await database.Documents.Where(row => row.Player == id)
            .Select(static row => new StoredDocument { Player = row.Player, Type = row.Type, Text = "" }).ToListAsync();
        var files = await database.Files.Where(row => row.Player == id)
            .Select(static row => new StoredFile { Player = row.Player, Name = row.Name, Key = row.Key, Content = Array.Empty<byte>() })
            .ToListAsync();
        var bookings = await database.Bookings.Where(row => row.Player == id)
            .Select(static row => new Booking { Player = row.Player, Script = row.Script, Id = row.Id, Answer = "" }).ToListAsync();
        var names = await database.Names.AsNoTracking().Where(row => row.Player == id).ToListAsync();
        player.Also(database =>
        {
            database.RemoveRange(doors);
            database.RemoveRange(names);
            database.RemoveRange(documents);
            database.RemoveRange(files);
            database.RemoveRange(bookings);
            database.EndedAccounts.Add(new EndedAccount { Player = id });
        });
        player.End();
        return new Done();
    }

    async Task ForgetWords(string player, ServerDatabase database)
    {
        var places = await database.Records
            .Where(row => (row.Kind == ChannelGrain.Kind || row.Kind == InboxGrain.Kind) && (row.Id.Contains(player) || row.Text.Contains(player)))
            .Select(static row => new { row.Kind, row.Id }).ToListAsync();
        foreach (var place in places)
        {
            ITalk talk = place.Kind == InboxGrain.Kind ? grains.GetGrain<IInbox>(place.Id) : grains.GetGrain<IChannel>(place.Id);
            await talk.Forget(player);
        }
    }
}
