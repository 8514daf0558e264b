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
            // One that was taken long ago may hold signs that none may have today.
            string[] keys = [TakenName.KeyOf(name), TakenName.KeyOf(PlayerName.Clean(name))];
            return await database.Names.Where(row => keys.Contains(row.Key)).Select(static row => row.Player).ToArrayAsync() is { Length: > 0 } found
                ? found : throw new CannotStartException($"Nobody is called \"{name}\".");
        }
    }
}
