using Brinewake.Server.Cluster;
using Brinewake.Server.Players;
using Brinewake.Server.Scripts;
using Brinewake.Server.Storage;
using Microsoft.EntityFrameworkCore;

namespace Brinewake.Server.Accounts;

/// <summary>Proves who somebody is and opens his profile, or makes one for an identity that nobody knows yet.</summary>
sealed class SignInCall(
    IGrainFactory grains, Identities identities, Commits commits, ServerAddresses servers,
    IDbContextFactory<ServerDatabase> databases, TimeProvider time) : OpenCall(SignIn.Name)
{
    internal override async Task<string> Run(Caller caller, string request)
    {
        var claim = Forms.Read<SignIn>(request);
        var key = await identities.Examine(claim);
        var known = await identities.Find(claim.Kind, key);
        if (claim.ProfileId is { } last && last != known?.Player && await HasEnded(last))
            throw new Refusal(StatusCodes.Status403Forbidden, Reason.AccountEnded, "This account has been deleted.");
        if (known is not null)
            await identities.Open(known, claim, caller.Address);
        else
            known = await Create(claim, key);
        if (claim.ProfileId is { } remembered && remembered != known.Player && await IsHere(remembered))
            throw new Refusal(StatusCodes.Status403Forbidden, Reason.OtherProfile, "This identity leads to another profile.");
        return await grains.GetGrain<IPlayer>(known.Player)
            .SignIn(new Arrival(known.Kind, key, caller.CallId, caller.Address, await servers.FindAll(), claim.GameVersion, FindCountry(claim),
                known.Password, claim.IsRenewal));
    }

    async Task<bool> HasEnded(string profile)
    {
        await using var database = await databases.CreateDbContextAsync();
        return await database.EndedAccounts.AnyAsync(row => row.Player == profile);
    }

    /// <summary>
    /// A device may remember a profile from a time when this server ran without its database. To be refused for that would cost the player
    /// the profile that he has here, too.
    /// </summary>
    async Task<bool> IsHere(string profile)
    {
        await using var database = await databases.CreateDbContextAsync();
        return await database.Records.AnyAsync(row => row.Kind == PlayerRecord.Kind && row.Id == profile);
    }

    async Task<bool> HasAddress(string profile)
    {
        const string email = nameof(IdentityKind.Email);
        await using var database = await databases.CreateDbContextAsync();
        return await database.Identities.AnyAsync(row => row.Player == profile && row.Kind == email);
    }

    static string? FindCountry(SignIn claim) =>
        claim.Country is { Length: 2 } country && country.All(char.IsAsciiLetterUpper) ? country : null;

    async Task<Identity> Create(SignIn claim, string key)
    {
        if (claim.ProfileId is { } last && claim.Kind != IdentityKind.Email && await HasAddress(last))
        {
            // A new password has closed this door. Whoever knows it comes in again, and begins nothing anew.
            throw new Refusal(StatusCodes.Status403Forbidden, Reason.WrongPassword, "The account opens to its address and password only.");
        }
        if (claim is { Kind: IdentityKind.Email, ProfileId: { } lost } && !await IsHere(lost))
        {
            // The server stands on an older copy. He keeps his address, and what he has on his device.
            throw new Refusal(StatusCodes.Status403Forbidden, Reason.UnknownIdentity, "Neither this address nor your profile is known here.");
        }
        if (!claim.Create || claim.Kind == IdentityKind.Email) // an address comes to a profile that is there, and its owner hears of it
            throw new Refusal(StatusCodes.Status403Forbidden, Reason.UnknownProfile, "This identity has no profile.");
        if (claim.ProfileId is not null)
        {
            // Who remembers a profile would lose it behind a new one.
            throw new Refusal(StatusCodes.Status403Forbidden, Reason.UnknownIdentity, "This identity does not lead to your profile.");
        }
        var identity = await identities.Make(claim, key, Guid.NewGuid().ToString());
        var due = (time.GetUtcNow() + Newcomer.Patience).ToUnixTimeMilliseconds();
        await commits.Store(database => // fails when the same request came twice at once, and then finds what the other one has made
        {
            database.Identities.Add(identity);
            database.Newcomers.Add(new Newcomer { Player = identity.Player, Due = due });
        });
        return identity;
    }
}
