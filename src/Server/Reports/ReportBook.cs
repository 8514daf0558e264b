using Brinewake.Server.Players;
using Brinewake.Server.Storage;
using Microsoft.EntityFrameworkCore;

namespace Brinewake.Server.Reports;

/// <summary>Keeps what links in reports lead to. It goes with the account of whom they are about.</summary>
sealed class ReportBook(IDbContextFactory<ServerDatabase> databases, TimeProvider time)
{
    const string Kind = "Report";
    static readonly TimeSpan holdsFor = TimeSpan.FromDays(30);

    /// <summary>Gives the secret of its links, which hold as soon as the call of the reporter is stored.</summary>
    public static SessionToken Add(Player reporter, ReportedPlayer report)
    {
        var link = new SessionToken(report.Player, Secret.New());
        reporter.Also(database => database.Bookings.Add(new Booking
        {
            Player = link.Player, Script = Kind, Id = Secret.Hash(link.Secret), Answer = Forms.Write(report),
            At = reporter.Now.ToUnixTimeMilliseconds(),
        }));
        return link;
    }

    public async Task<ReportedPlayer?> Find(string link)
    {
        if (SessionToken.Read(link) is not { } token)
            return null;
        var (player, hash, since) = (token.Player, Secret.Hash(token.Secret), (time.GetUtcNow() - holdsFor).ToUnixTimeMilliseconds());
        await using var database = await databases.CreateDbContextAsync();
        var text = await database.Bookings.Where(row => row.Player == player && row.Script == Kind && row.Id == hash && row.At >= since)
            .Select(static row => row.Answer).FirstOrDefaultAsync();
        return text is null ? null : Forms.Read<ReportedPlayer>(text);
    }

    public static string Describe(string id, PlayerRecord player) => $"{ChatText.Tidy(player.Name ?? "")} ({id})".Trim();
}
