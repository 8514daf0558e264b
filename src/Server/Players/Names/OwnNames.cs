using System.Text.RegularExpressions;
using Brinewake.Server.Storage;
using Microsoft.EntityFrameworkCore;

namespace Brinewake.Server.Players;

/// <summary>
/// Names that only one player has. Each account gets one at its first start, if need be another than its player wanted, and a token with
/// it, to choose better. For some minutes he can mend what he has chosen; after that another name costs a token again.
/// </summary>
sealed partial class OwnNames(IDbContextFactory<ServerDatabase> databases)
{
    const int Shortest = 3;
    const int Longest = 20;
    const int MostOffers = 30;
    static readonly TimeSpan timeToMend = TimeSpan.FromMinutes(15);

    public static bool MayChange(Player player) =>
        !player.Record.HasOwnName || IsFirstFresh(player) || player.Record.Statistics.GetValueOrDefault(PlayerRecord.NameTokens) > 0;

    static bool IsFirstFresh(Player player) =>
        player.Record.FirstChoiceAt is { } chosen && player.Now - DateTimeOffset.FromUnixTimeMilliseconds(chosen) < timeToMend;

    public static bool IsRefused(string name) => PlayerName.IsMixed(name) || NameGuard.IsBadName(name);

    /// <summary>As a new name is written: two spaces look like one. Whoever has them in his name keeps them.</summary>
    public static string Clean(string wanted) => SpaceBeforeSpace().Replace(PlayerName.Clean(wanted), "");

    /// <summary>Gives him the first of these names that is free. None when nobody may have any of them.</summary>
    public async Task<string?> Take(Player player, bool isForced, params string[] wanted)
    {
        if (await Reserve(player, [.. wanted.Take(MostOffers).Select(Clean).Where(IsName)]) is not { } name)
            return null;
        var record = player.Record;
        if (record.HasOwnName && record.Name == name)
            return name; // written otherwise, such as with two spaces; that costs nothing
        var change = isForced ? 1 : record.HasOwnName && !IsFirstFresh(player) ? -1 : 0;
        if (!isForced)
            record.FirstChoiceAt ??= player.Now.ToUnixTimeMilliseconds();
        record.Statistics[PlayerRecord.NameTokens] = record.Statistics.GetValueOrDefault(PlayerRecord.NameTokens) + change;
        record.Attributes[PlayerRecord.OwnNameMark] = "";
        return record.Name = name;
    }

    public async Task<bool> IsOfAnother(Player player, string name)
    {
        await using var database = await databases.CreateDbContextAsync();
        var keys = KeysOf(name).ToList();
        return await database.Names.AnyAsync(row => row.Player != player.Id && keys.Contains(row.Key));
    }

    /// <summary>When two players want a name at once, the second one comes here again.</summary>
    async Task<string?> Reserve(Player player, string[] wanted)
    {
        await using var database = await databases.CreateDbContextAsync();
        var keys = wanted.SelectMany(KeysOf).ToList();
        var known = await database.Names.AsNoTracking().Where(row => row.Player == player.Id || keys.Contains(row.Key)).ToListAsync();
        var name = Array.Find(wanted, name => known.TrueForAll(row => row.Player == player.Id || !KeysOf(name).Contains(row.Key)));
        if (name is null)
            return null;
        var key = TakenName.KeyOf(name);
        var own = known.FindAll(row => row.Player == player.Id);
        player.Also(database =>
        {
            database.Names.RemoveRange(own.Where(row => row.Key != key));
            if (!own.Exists(row => row.Key == key))
                database.Names.Add(new TakenName { Key = key, Player = player.Id, At = player.Now.ToUnixTimeMilliseconds() });
        });
        return name;
    }

    /// <summary>Under which it would be taken, and under which a name that looks the same is.</summary>
    static IEnumerable<string> KeysOf(string name) => PlayerName.FindTwins(name).Append(name).Select(TakenName.KeyOf);

    [GeneratedRegex(@"\s(?=\s)")]
    private static partial Regex SpaceBeforeSpace();

    static bool IsName(string name) => name.Length is >= Shortest and <= Longest && !IsRefused(name);
}
