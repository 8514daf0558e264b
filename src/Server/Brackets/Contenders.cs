using Brinewake.Server.Players;
using Brinewake.Server.Scripts;
using Brinewake.Server.Storage;
using Microsoft.EntityFrameworkCore;

namespace Brinewake.Server.Brackets;

/// <summary>Who has accepted whose invitation to a tournament, and who plays in which.</summary>
sealed class Contenders(IDbContextFactory<ServerDatabase> databases)
{
    public async Task<Contender?> Find(string player)
    {
        await using var database = await databases.CreateDbContextAsync();
        return await database.Contenders.AsNoTracking().FirstOrDefaultAsync(row => row.Player == player);
    }

    /// <summary>The player waits for this host from now on, and for nobody else.</summary>
    public async Task Accept(Player player, string host)
    {
        var before = await Find(player.Id);
        if (before?.Tournament is not null)
            throw new Refusal(StatusCodes.Status409Conflict, Reason.GuestMissing, "You play in another tournament.");
        player.Also(Change(before, Copy(before, player.Id, host, null, player.Now.ToUnixTimeMilliseconds())));
    }

    /// <summary>He does not, after all.</summary>
    public async Task Decline(Player player, string host)
    {
        if (await Find(player.Id) is { Tournament: null } before && before.Host == host)
            player.Also(Change(before, Copy(before, player.Id, null, null, 0)));
    }

    /// <summary>One account takes in another. What that one has won goes on; its invitation and its tournament do not.</summary>
    public async Task<Action<ServerDatabase>> Merge(string ended, string into)
    {
        if (await Find(ended) is not { } left)
            return static _ => { };
        var own = await Find(into);
        return Change(left, new() { Player = ended }) + Change(own, new()
        {
            Player = into, Host = own?.Host, Tournament = own?.Tournament, At = own?.At ?? 0, IsOver = own?.IsOver ?? false,
            WonOfFour = (own?.WonOfFour ?? 0) + left.WonOfFour, WonOfEight = (own?.WonOfEight ?? 0) + left.WonOfEight,
        });
    }

    /// <summary>The row with another place in it; what it owes the player stays.</summary>
    public static Contender Copy(Contender? before, string player, string? host, string? tournament, long at) => new()
    {
        Player = player, Host = host, Tournament = tournament, At = at,
        WonOfFour = before?.WonOfFour ?? 0, WonOfEight = before?.WonOfEight ?? 0, IsOver = before?.IsOver ?? false,
    };

    /// <summary>Puts one row in the place of another, which nobody must have changed meanwhile. One that says nothing goes.</summary>
    public static Action<ServerDatabase> Change(Contender? before, Contender after) => database =>
    {
        var isEmpty = after is { Host: null, Tournament: null, WonOfFour: 0, WonOfEight: 0, IsOver: false };
        var row = new Contender
        {
            Player = after.Player, Host = after.Host, Tournament = after.Tournament, At = after.At, Version = (before?.Version ?? 0) + 1,
            WonOfFour = after.WonOfFour, WonOfEight = after.WonOfEight, IsOver = after.IsOver,
        };
        if (before is null && !isEmpty)
            database.Contenders.Add(row);
        else if (before is not null)
        {
            var entry = isEmpty ? database.Contenders.Remove(row) : database.Contenders.Update(row);
            entry.Property(static row => row.Version).OriginalValue = before.Version;
        }
    };
}
