using Brinewake.Server.Players;
using Brinewake.Server.Scripts;
using Brinewake.Server.Storage;
using Microsoft.EntityFrameworkCore;

namespace Brinewake.Server.Accounts;

/// <summary>Proves who somebody is and opens his profile, or makes one for an identity that nobody knows yet.</summary>
sealed class SignInCall(IGrainFactory grains, Identities identities, Commits commits, ServerAddresses servers) : OpenCall(SignIn.Name)
{
    internal override async Task<string> Run(Caller caller, string request)
    {
        var claim = Forms.Read<SignIn>(request);
        var key = await identities.Examine(claim);
        if (await identities.Find(claim.Kind, key) is { } known)
            await identities.Open(known, claim, caller.Address);
        else
            known = await Create(claim, key);
        if (claim.ProfileId is not null && claim.ProfileId != known.Player)
            throw new Refusal(StatusCodes.Status403Forbidden, Reason.OtherProfile, "This identity leads to another profile.");
        return await grains.GetGrain<IPlayer>(known.Player)
            .SignIn(new Arrival(known.Kind, key, caller.CallId, caller.Address, await servers.FindAll(), claim.GameVersion));
    }

    async Task<Identity> Create(SignIn claim, string key)
    {
        if (!claim.Create)
            throw new Refusal(StatusCodes.Status403Forbidden, Reason.UnknownProfile, "This identity has no profile.");
        if (claim.ProfileId is not null)
        {
            // Who remembers a profile would lose it behind a new one.
            throw new Refusal(StatusCodes.Status403Forbidden, Reason.UnknownIdentity, "This identity does not lead to your profile.");
        }
        var identity = await identities.Make(claim, key, Guid.NewGuid().ToString());
        try
        {
            await commits.Store(database => database.Identities.Add(identity));
            return identity;
        }
        catch (DbUpdateException)
        {
            // The same request came twice at once, and the other one was first.
            throw new NotStoredException("Somebody else has made this profile.");
        }
    }
}
