using Brinewake.Server.Storage;
using Microsoft.EntityFrameworkCore;

namespace Brinewake.Server.Players;

/// <summary>Finds the profile id that a person needs to ban somebody. It only reads, so the server may run meanwhile.</summary>
public static class NameSearch
{
    public static async Task<string[]> Run(ServerDatabase database, string name)
    {
        await using (database)
        {
            var key = TakenName.KeyOf(OwnNames.Clean(name));
            return await database.Names.Where(row => row.Key == key).Select(static row => row.Player).ToArrayAsync() is { Length: > 0 } found
                ? found : throw new CannotStartException($"Nobody is called \"{name}\".");
        }
    }
}
