using Brinewake.Server.Players;
using Brinewake.Server.Storage;
using Microsoft.EntityFrameworkCore;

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
        Record.PasswordLinks.Add(new KnownSecret(secret, now + linkHoldsFor));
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
        var others = (await FindDoors()).FindAll(static door => door.Kind != Email);
        Record.Identities.Clear();
        Record.Identities[Email] = address;
        Record.Devices.Clear();
        Record.PasswordLinks.Clear();
        Record.Sessions.Clear();
        var own = new Identity { Kind = Email, Key = address, Player = Id, Password = password };
        await Store(database =>
        {
            database.Identities.RemoveRange(others);
            database.Identities.Update(own);
        });
        await ExamineLine();
        return address;
    }

    public async Task<bool> TakeAddressOff(string secret)
    {
        var hash = Secret.Hash(secret);
        if ((await FindDoors()).Find(door => door.Removal == hash) is not { } going)
            return false;
        Record.Identities.Remove(Email);
        Record.PasswordLinks.Clear();
        await Store(database => database.Identities.Remove(going));
        return true;
    }

    async Task<List<Identity>> FindDoors()
    {
        await using var database = await databases.CreateDbContextAsync();
        return await database.Identities.AsNoTracking().Where(row => row.Player == Id).ToListAsync();
    }
}
