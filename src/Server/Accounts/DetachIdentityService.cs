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
        if (!own.Exists(IsMeant))
            throw new Refusal(StatusCodes.Status403Forbidden, Reason.UnknownIdentity, "The account has no such identity.");
        var devices = player.Record.ForgetDevices(kind, player.Session);
        player.Record.Devices.RemoveAll(device => request.Kind == IdentityKind.Anonymous && device.Key == key);
        var going = own.FindAll(row => IsMeant(row) || (row.Kind == nameof(IdentityKind.Anonymous) && devices.Contains(row.Key)));
        if (going.Count == own.Count)
            throw new Refusal(StatusCodes.Status403Forbidden, Reason.LastIdentity, "The last identity of an account stays.");
        player.Also(database => database.Identities.RemoveRange(going));
        player.Record.Identities.Remove(kind);
        player.EndOtherSessions();
        return new Done();

        bool IsMeant(Identity row) => row.Kind == kind && row.Key == key;
    }
}
