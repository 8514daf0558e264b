using Brinewake.Server.Players;
using Brinewake.Server.Storage;

namespace Brinewake.Server.Accounts;

sealed partial class PlayerGrain
{
    const string Email = nameof(IdentityKind.Email);
    static readonly TimeSpan linkHoldsFor = TimeSpan.FromHours(1);

    public async Task<string> MakePasswordLink()
    {
        if (!IsStored)
            throw new NotStoredException("The profile ended just now.");
        var (secret, now) = (Secret.New(), Time.GetUtcNow());
        Record.PasswordLinks.RemoveAll(link => link.HasEnded(now));
        Record.PasswordLinks.Add(KnownSecret.Of(secret, now + linkHoldsFor));
        await Store();
        return secret;
    }

    public Task<bool> KnowsPasswordLink(string secret)
    {
        if (!IsStored)
            DeactivateOnIdle(); // made-up players take no room
        var (hash, now) = (Secret.Hash(secret), Time.GetUtcNow());
        return Task.FromResult(
            Record.Identities.ContainsKey(Email) && Record.PasswordLinks.Exists(link => link.Hash == hash && !link.HasEnded(now)));
    }

    public async Task<string?> ChangePassword(string secret, string password)
    {
        if (!await KnowsPasswordLink(secret))
            return null;
        var address = Record.Identities[Email];
        Record.PasswordLinks.Clear();
        Record.Sessions.Clear();
        var door = new Identity { Kind = Email, Key = address, Player = Id, Password = password };
        await Store(database => database.Identities.Update(door));
        await ExamineLine();
        return address;
    }
}
