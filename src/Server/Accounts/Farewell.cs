using Brinewake.Server.Boards;
using Brinewake.Server.Channels;
using Brinewake.Server.Friends;
using Brinewake.Server.Messages;
using Brinewake.Server.Presence;
using Brinewake.Server.Storage;
using Brinewake.Server.Talk;
using Brinewake.Server.Tournaments;
using Microsoft.EntityFrameworkCore;

namespace Brinewake.Server.Accounts;

/// <summary>
/// Finds all that is known of a player beside his record, to go in one commit with it. What others keep of his words goes first: a server
/// that dies then can begin again.
/// </summary>
sealed class Farewell(IGrainFactory grains, IDbContextFactory<ServerDatabase> databases, FriendLists friends)
{
    public async Task<Action<ServerDatabase>> Prepare(string player)
    {
        await using var database = await databases.CreateDbContextAsync();
        if (await database.Contenders.Where(row => row.Player == player).Select(static row => row.Tournament).FirstOrDefaultAsync() is { } match)
            (await grains.GetGrain<ITournament>(match).GiveUp(player, isGone: true)).Read<Record>();
        await ForgetWords(player, database);
        await grains.GetGrain<IPresence>(player).Forget();
        var friendships = await friends.Forget(player);
        var doors = await database.Identities.AsNoTracking().Where(row => row.Player == player).ToListAsync();
        var documents = await database.Documents.Where(row => row.Player == player)
            .Select(static row => new StoredDocument { Player = row.Player, Type = row.Type, Text = "" }).ToListAsync();
        var files = await database.Files.Where(row => row.Player == player)
            .Select(static row => new StoredFile { Player = row.Player, Name = row.Name, Key = row.Key, Content = Array.Empty<byte>() })
            .ToListAsync();
        var bookings = await database.Bookings.Where(row => row.Player == player)
            .Select(static row => new Booking { Player = row.Player, Script = row.Script, Id = row.Id, Answer = "" }).ToListAsync();
        var names = await database.Names.AsNoTracking().Where(row => row.Player == player).ToListAsync();
        var scores = await database.Scores.AsNoTracking().Where(row => row.Player == player).ToListAsync();
        var contenders = await database.Contenders.AsNoTracking().Where(row => row.Player == player).ToListAsync();
        var newcomers = await database.Newcomers.AsNoTracking().Where(row => row.Player == player).ToListAsync();
        return database =>
        {
            friendships(database);
            database.RemoveRange(doors);
            database.RemoveRange(names);
            database.RemoveRange(documents);
            database.RemoveRange(files);
            database.RemoveRange(bookings);
            database.RemoveRange(newcomers);
            database.RemoveRange(contenders);
            database.RemoveRange(scores);
            database.AddRange(ScoreBook.KeepPaidPlaces(scores));
        };
    }

    async Task ForgetWords(string player, ServerDatabase database)
    {
        await grains.GetGrain<IInbox>(player).Forget(player);
        foreach (var row in await database.Writings.AsNoTracking().Where(row => row.Player == player).ToListAsync())
        {
            ITalk talk = row.Kind == InboxGrain.Kind ? grains.GetGrain<IInbox>(row.Place) : grains.GetGrain<IChannel>(row.Place);
            await talk.Forget(player);
        }
    }
}
