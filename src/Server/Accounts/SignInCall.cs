using Brinewake.Server.Players;
using Brinewake.Server.Scripts;
using Brinewake.Server.Storage;
using Microsoft.EntityFrameworkCore;

namespace Brinewake.Server.Accounts;

/// <summary>Proves who somebody is and opens his profile, or makes one for an identity that nobody knows yet.</summary>
sealed class SignInCall(IGrainFactory grains, IDbContextFactory<ServerDatabase> databases, Commits commits, ServerAddresses servers)
    : OpenCall(SignIn.Name)
{
    const int ShortestAnonymousId = 20;

    internal override async Task<string> Run(Caller caller, string request)
    {
        var player = await Identify(Forms.Read<SignIn>(request));
        return await grains.GetGrain<IPlayer>(player).SignIn(new Arrival(caller.CallId, caller.Address, servers.All));
    }

    Task<string> Identify(SignIn request) => request.Kind switch
    {
        IdentityKind.Anonymous when request.Id.Length >= ShortestAnonymousId => FindOrCreate(request),
        IdentityKind.Anonymous => throw new Refusal(StatusCodes.Status403Forbidden, Reason.WrongPassword, "An anonymous id is longer."),
        // Waits for: the other identities
        _ => throw new Refusal(StatusCodes.Status403Forbidden, Reason.RefusedByPlatform, $"{request.Kind} is not accepted here."),
    };

    async Task<string> FindOrCreate(SignIn request)
    {
        var key = Secret.Hash(request.Id);
        if (await Find(request.Kind, key) is { } known)
            return known;
        if (!request.Create)
            throw new Refusal(StatusCodes.Status403Forbidden, Reason.UnknownIdentity, "Nobody is known by this identity.");
        var player = Guid.NewGuid().ToString();
        try
        {
            var identity = new Identity { Kind = request.Kind.ToString(), Key = key, Player = player };
            await commits.Store(database => database.Identities.Add(identity));
            return player;
        }
        catch (DbUpdateException)
        {
            // The same request came twice at once, and the other one was first.
            return await Find(request.Kind, key) ?? throw new NotStoredException("A new profile could not be stored.");
        }
    }

    async Task<string?> Find(IdentityKind kind, string key)
    {
        await using var database = await databases.CreateDbContextAsync();
        var name = kind.ToString();
        return await database.Identities.Where(row => row.Kind == name && row.Key == key)
            .Select(static row => row.Player).FirstOrDefaultAsync();
    }
}
