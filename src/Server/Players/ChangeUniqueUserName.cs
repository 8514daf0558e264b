using Brinewake.Server.Economy;
using Brinewake.Server.Scripts;
using Brinewake.Server.Storage;
using Microsoft.EntityFrameworkCore;

namespace Brinewake.Server.Players;

/// <summary>
/// Gives the player a name that nobody else has. Each account gets one at its first start, if need be another than its player wanted, and
/// chooses its own once for nothing. After that a name costs a token.
/// </summary>
sealed class ChangeUniqueUserName(IDbContextFactory<ServerDatabase> databases)
    : Script<ChangeUniqueUserName.Request, ChangeUniqueUserName.Answer>("ChangeUniqueUserName")
{
    /// <summary>The attribute of an account that has such a name.</summary>
    public const string IsDone = "ForcedNameChangeDone";
    const int Shortest = 3;
    const int Longest = 20;

    public sealed record Request(string Name, bool ForceNameChange = false, string[]? AlternativeNames = null);

    /// <summary>A failure tells why, in the form of a refused call.</summary>
    public sealed record Answer
    {
        public Dictionary<string, long>? Statistics { get; init; }
        public string? UniqueName { get; init; }
        public bool? Failed { get; init; }

        [System.Text.Json.Serialization.JsonPropertyName("reason_code")]
        public int? ReasonCode { get; init; }

        [System.Text.Json.Serialization.JsonPropertyName("status_message")]
        public string? StatusMessage { get; init; }
    }

    protected override async Task<Answer> Run(Player player, Request request)
    {
        var record = player.Record;
        var isForced = request.ForceNameChange && !record.HasOwnName;
        var tokens = record.Statistics.GetValueOrDefault(PurchaseNameToken.Statistic);
        if (!isForced && record.HasChosenName && tokens <= 0)
            return Fail(Reason.NoToken, "You need a token for that.");
        string[] wanted = isForced ? [request.Name, .. request.AlternativeNames ?? []] : [request.Name];
        if (await Take(player, [.. wanted.Select(static name => name.Trim()).Where(IsName)]) is not { } name)
            return Fail(Reason.NameTaken, "Somebody else has this name.");
        record.Name = name;
        record.Attributes[IsDone] = "";
        if (isForced)
            return new Answer { UniqueName = name };
        if (record.HasChosenName)
            record.Statistics[PurchaseNameToken.Statistic] = tokens - 1;
        record.HasChosenName = true;
        return new Answer { UniqueName = name, Statistics = record.Statistics };
    }

    /// <summary>The first one that is free. When two players want it at once, the second one comes here again.</summary>
    async Task<string?> Take(Player player, string[] wanted)
    {
        await using var database = await databases.CreateDbContextAsync();
        var keys = wanted.Select(TakenName.KeyOf).ToList();
        var known = await database.Names.AsNoTracking().Where(row => row.Player == player.Id || keys.Contains(row.Key)).ToListAsync();
        var name = Array.Find(wanted, name => known.TrueForAll(row => row.Player == player.Id || row.Key != TakenName.KeyOf(name)));
        if (name is null)
            return null;
        var key = TakenName.KeyOf(name);
        var own = known.FindAll(row => row.Player == player.Id);
        player.Also(database =>
        {
            database.Names.RemoveRange(own.Where(row => row.Key != key));
            if (!own.Exists(row => row.Key == key))
                database.Names.Add(new TakenName { Key = key, Player = player.Id });
        });
        return name;
    }

    static bool IsName(string name) => name.Length is >= Shortest and <= Longest && !name.Any(char.IsControl);
    static Answer Fail(int reason, string message) => new() { Failed = true, ReasonCode = reason, StatusMessage = message };
}
