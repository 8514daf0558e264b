using System.Net.Mail;
using Brinewake.Server.Content;
using Brinewake.Server.Players;
using Brinewake.Server.Scripts;
using Brinewake.Server.Storage;
using Brinewake.Server.Traffic;
using Microsoft.EntityFrameworkCore;

namespace Brinewake.Server.Accounts;

/// <summary>
/// The one road of all identities: first the claim is examined, which gives the key under which the identity is known, then whoever wants
/// to enter its profile shows the password, if it has one.
/// </summary>
sealed class Identities(
    IDbContextFactory<ServerDatabase> databases, IServiceProvider services, ServerSettings settings, Passwords passwords,
    ContentFiles content, IGrainFactory grains)
{
    const int ShortestAnonymousId = 20;
    const int LongestId = 254;

    readonly Lazy<IdentityCheck[]> checks = new(() =>
        [.. FoundClasses.Make<IdentityCheck>(services).Where(check => settings.Trials || !check.IsForTrials)]);

    public async Task<string> Examine(IdentityClaim claim)
    {
        if (claim.Id.Length is 0 or > LongestId || claim.Id.Any(char.IsControl))
            throw new Refusal(StatusCodes.Status400BadRequest, Reason.DamagedRequest, "Nobody has such an identity.");
        switch (claim.Kind)
        {
            case IdentityKind.Anonymous when claim.Id.Length < ShortestAnonymousId:
                throw new Refusal(StatusCodes.Status403Forbidden, Reason.WrongPassword, "An anonymous id is longer.");
            case IdentityKind.Email when !MailAddress.TryCreate(claim.Id, out var address) || address.Address != claim.Id:
                throw new Refusal(StatusCodes.Status400BadRequest, Reason.DamagedRequest, "This is no e-mail address.");
            case not (IdentityKind.Anonymous or IdentityKind.Email):
                await AskPlatform(claim);
                break;
        }
        return KeyOf(claim);
    }

    async Task AskPlatform(IdentityClaim claim)
    {
        var check = Array.Find(checks.Value, check => check.Covers(claim))
            ?? throw new Refusal(StatusCodes.Status403Forbidden, Reason.RefusedByPlatform, $"{claim.Kind} is not accepted here.");
        if (!await check.IsTrue(claim))
            throw new Refusal(StatusCodes.Status403Forbidden, Reason.WrongPassword, $"{claim.Kind} does not know this player.");
    }

    /// <summary>Under which key an identity is known, whether it is proved or not.</summary>
    public static string KeyOf(IdentityClaim claim) => claim.Kind switch
    {
        IdentityKind.Anonymous => Secret.Hash(claim.Id),
        IdentityKind.Email => claim.Id.ToLowerInvariant(),
        IdentityKind.External => $"{claim.Authenticator}:{claim.Id}",
        _ => claim.Id,
    };

    public async Task<Identity?> Find(IdentityKind kind, string key)
    {
        await using var database = await databases.CreateDbContextAsync();
        var name = kind.ToString();
        return await database.Identities.AsNoTracking().FirstOrDefaultAsync(row => row.Kind == name && row.Key == key);
    }

    /// <summary>Lets nobody in who does not know the password or is shut out, whether he signs in or takes the account over.</summary>
    public async Task Open(Identity identity, IdentityClaim claim, string address)
    {
        if (identity.Password is { } password)
            await Compare(identity, claim, password, address);
        if (content.FindWhyDisabled(identity.Player) is { } why)
            throw new Refusal(StatusCodes.Status403Forbidden, Reason.AccountDisabled, why);
    }

    /// <summary>Who guesses does so only a few times an hour.</summary>
    async Task Compare(Identity identity, IdentityClaim claim, string password, string address)
    {
        var limits = FindLimits(identity.Key, address);
        if (!await limits.TakeAll())
            throw new Refusal(StatusCodes.Status403Forbidden, Reason.TooManyCalls, "Too many wrong passwords. Try again in an hour.");
        if (!await passwords.IsRight(password, claim.Token))
            throw new Refusal(StatusCodes.Status403Forbidden, Reason.WrongPassword, "The password is wrong.");
        await limits.GiveBackAll();
    }

    /// <summary>He has a new password and may try it at once, however often he missed the old one.</summary>
    public async Task ForgetGuesses(string key, string address)
    {
        foreach (var (guesses, _) in FindLimits(key, address)[1..]) // those on other accounts go on counting
            await guesses.Forget();
    }

    (IGuesses Guesses, int Most)[] FindLimits(string key, string address)
    {
        var block = AddressBlock.Of(address);
        return
        [
            (grains.GetGrain<IGuesses>($"from {block}"), settings.GuessesFromAddress),
            (grains.GetGrain<IGuesses>($"from {block} for {key}"), settings.GuessesForAccount),
            (grains.GetGrain<IGuesses>($"for {key}"), settings.GuessesForAccountFromAll),
        ];
    }

    /// <summary>An identity that leads to this player from now on, to be stored.</summary>
    public async Task<Identity> Make(IdentityClaim claim, string key, string player, string? removal = null) => new()
    {
        Kind = claim.Kind.ToString(), Key = key, Player = player, Removal = removal,
        Password = claim.Kind == IdentityKind.Email ? await passwords.Hash(claim.Token) : null,
    };
}
