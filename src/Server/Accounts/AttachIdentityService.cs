using Brinewake.Server.Content;
using Brinewake.Server.Players;
using Brinewake.Server.Scripts;
using Brinewake.Server.Storage;
using Microsoft.EntityFrameworkCore;

namespace Brinewake.Server.Accounts;

sealed class AttachIdentityService(Identities identities, IDbContextFactory<ServerDatabase> databases, ContentFiles content, AddressMail mail)
    : Service<AttachIdentity, Welcome>
{
    /// <summary>More than anybody has. Whoever makes up others would fill the disk; the one that was used longest ago goes.</summary>
    const int MostDevices = 10;

    protected override async Task<Welcome> Run(Player player, AttachIdentity request)
    {
        var key = await identities.Examine(request);
        var known = await identities.Find(request.Kind, key);
        if (known?.Player == player.Id)
            await Confirm(player, request, known);
        else if (known is null)
            await Add(player, request, key);
        else // A platform has vouched for him, so he may change to that profile. An address may be anybody's.
            throw Refuse(known.Password is null ? Reason.OtherProfile : Reason.IdentityOfAnotherProfile, "This belongs to another account.");
        return Welcome.Of(player, content);
    }

    internal override string Repeat(Player player) => Forms.Write(Welcome.Of(player, content));

    /// <summary>
    /// Whoever never heard the first answer attaches his address again, perhaps with another password. He could as well detach it before.
    /// </summary>
    async Task Confirm(Player player, AttachIdentity request, Identity known)
    {
        if (request.Kind == IdentityKind.Anonymous)
            player.Record.Recognise(player.Session, known.Key, through: null);
        if (known.Password is null)
            return;
        var changed = await identities.Make(request, known.Key, player.Id, known.Removal);
        await CloseDevices(player, player.Record.ForgetDevices(known.Kind, player.Session).Contains);
        player.Also(database => database.Identities.Update(changed));
        player.EndOtherSessions();
    }

    async Task Add(Player player, AttachIdentity request, string key)
    {
        if (player.Record.Identities.ContainsKey(request.Kind.ToString()))
            throw Refuse(Reason.SecondIdentityOfItsKind, "The account already has one of these.");
        var removal = request.Kind == IdentityKind.Email ? Secret.New() : null;
        var identity = await identities.Make(request, key, player.Id, removal is null ? null : Secret.Hash(removal));
        player.Also(database => database.Identities.Add(identity));
        if (request.Kind == IdentityKind.Anonymous)
        {
            await AddDevice(player, key);
            return;
        }
        player.Record.Identities[identity.Kind] = key;
        if (removal is null)
            return;
        player.EndOtherSessions();
        await mail.Send(key, removal, request.Language, player.Address);
    }

    async Task AddDevice(Player player, string key)
    {
        var devices = player.Record.Devices;
        player.Record.Recognise(player.Session, key, player.Session.Through);
        if (devices.Count <= MostDevices)
            return;
        devices.RemoveRange(0, devices.Count - MostDevices);
        await CloseDevices(player, key => !devices.Exists(device => device.Key == key));
    }

    async Task CloseDevices(Player player, Func<string, bool> isOver)
    {
        const string anonymous = nameof(IdentityKind.Anonymous);
        await using var database = await databases.CreateDbContextAsync();
        var own = await database.Identities.AsNoTracking().Where(row => row.Player == player.Id && row.Kind == anonymous).ToListAsync();
        player.Also(database => database.Identities.RemoveRange(own.Where(row => isOver(row.Key))));
    }

    static Refusal Refuse(int reason, string message) => new(StatusCodes.Status403Forbidden, reason, message);
}
