using Brinewake.Server.Content;
using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Accounts;

sealed class AttachIdentityService(Identities identities, ContentFiles content)
    : NamedScript<AttachIdentity, Welcome>(AttachIdentity.Name, isScript: false)
{
    protected override async Task<Welcome> Run(Player player, AttachIdentity request)
    {
        var key = await identities.Examine(request);
        var known = await identities.Find(request.Kind, key);
        if (known?.Player == player.Id)
        {
            if (known.Password is not null)
                await ChangePassword(player, request, key);
            return Welcome.Of(player.Id, player.Record, content);
        }
        if (player.Record.Identities.ContainsKey(request.Kind.ToString()))
            throw new Refusal(StatusCodes.Status403Forbidden, Reason.SecondIdentityOfItsKind, "The account already has one of these.");
        if (known is not null)
        {
            // A platform has vouched for him, so he may change to that profile. An address may be anybody's.
            var reason = known.Password is null ? Reason.OtherProfile : Reason.IdentityOfAnotherProfile;
            throw new Refusal(StatusCodes.Status403Forbidden, reason, "This belongs to another account.");
        }
        var identity = await identities.Make(request, key, player.Id);
        player.Also(database => database.Identities.Add(identity));
        if (request.Kind != IdentityKind.Anonymous)
            player.Record.Identities[identity.Kind] = key;
        if (identity.Password is not null)
            player.EndOtherSessions();
        return Welcome.Of(player.Id, player.Record, content);
    }

    /// <summary>Whoever never heard the first answer attaches his address again. He could as well detach it before.</summary>
    async Task ChangePassword(Player player, AttachIdentity request, string key)
    {
        var identity = await identities.Make(request, key, player.Id);
        player.Also(database => database.Identities.Update(identity));
        player.EndOtherSessions();
    }
}
