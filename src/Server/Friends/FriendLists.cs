using Brinewake.Server.Players;
using Brinewake.Server.Storage;
using Microsoft.EntityFrameworkCore;

namespace Brinewake.Server.Friends;

/// <summary>
/// Who is whose friend. A player's own list changes with his calls; that of another one only when an account ends or goes into another, and
/// whoever has changed it meanwhile lets that call begin again.
/// </summary>
sealed class FriendLists(IDbContextFactory<ServerDatabase> databases)
{
    /// <summary>In the order in which he has found them. Accounts that have ended are no friends.</summary>
    public async Task<string[]> Find(string player)
    {
        await using var database = await databases.CreateDbContextAsync();
        return await database.Friends.Where(row => row.Player == player)
            .Where(row => database.Records.Any(known => known.Kind == PlayerRecord.Kind && known.Id == row.Friend))
            .OrderBy(static row => row.At).ThenBy(static row => row.Friend).Select(static row => row.Friend).ToArrayAsync();
    }

    /// <summary>Takes an account that ends out of all lists, with the commit that ends it.</summary>
    public async Task<Action<ServerDatabase>> Forget(string player)
    {
        var rows = await FindBothSides(player);
        return database => database.Friends.RemoveRange(rows);
    }

    /// <summary>Gives the friends of one account to another, and that one to whoever had the first among his.</summary>
    public async Task<Action<ServerDatabase>> Move(string from, string to)
    {
        var (known, going) = (await FindBothSides(to), await FindBothSides(from));
        var room = AddFriends.Most - known.Count(row => row.Player == to);
        var coming = going.OrderByDescending(static row => row.At)
            .Select(row => new Friendship { Player = Heir(row.Player), Friend = Heir(row.Friend), At = row.At })
            .Where(row => row.Player != row.Friend && !known.Exists(old => old.Player == row.Player && old.Friend == row.Friend))
            .Where(row => row.Player != to || room-- > 0).ToList();
        return database =>
        {
            database.Friends.RemoveRange(going);
            database.Friends.AddRange(coming);
        };

        string Heir(string player) => player == from ? to : player;
    }

    async Task<List<Friendship>> FindBothSides(string player)
    {
        await using var database = await databases.CreateDbContextAsync();
        return await database.Friends.AsNoTracking().Where(row => row.Player == player || row.Friend == player).ToListAsync();
    }
}
