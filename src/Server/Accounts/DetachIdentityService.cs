using Brinewake.Server.Players;
using Brinewake.Server.Scripts;
using Brinewake.Server.Storage;
using Microsoft.EntityFrameworkCore;

namespace Brinewake.Server.Accounts;

/// <summary>Needs no proof: whoever has a session may close a door of his own profile, but not the last one.</summary>
sealed class DetachIdentityService(IDbContextFactory<ServerDatabase> databases) : Service<DetachIdentity, Done>
{
    protected override async Task<Done> Run(Player player, DetachIdentity request)
    {
        await using var database = await databases.CreateDbContextAsync();
        var own = await database.Identities.AsNoTracking().Where(row => row.Player == player.Id).ToListAsync();
        var (kind, key) = (request.Kind.ToString(), Identities.KeyOf(request));
        var going = own.Find(row => row.Kind == kind && row.Key == key)
            ?? throw new Refusal(StatusCodes.Status403Forbidden, Reason.UnknownIdentity, "The account has no such identity.");
        if (own.Count == 1)
            throw new Refusal(StatusCodes.Status403Forbidden, Reason.LastIdentity, "The last identity of an account stays.");
        player.Also(database => database.Identities.Remove(going));
        player.Record.Identities.Remove(kind);
        player.EndOtherSessions();
        return new Done();
    }
}
