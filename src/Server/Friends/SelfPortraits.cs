using Brinewake.Server.Players;
using Brinewake.Server.Presence;
using Brinewake.Server.Storage;
using Microsoft.EntityFrameworkCore;

namespace Brinewake.Server.Friends;

/// <summary>
/// How players look in lists: what their games have told with the last match, or, before the first one, what they show of their profiles.
/// </summary>
sealed class SelfPortraits(IDbContextFactory<ServerDatabase> databases, DocumentReader documents, TimeProvider time)
{
    public const string Type = "FriendSummary";
    const string Profile = "PublicPlayerData";

    /// <summary>In letters. Nobody needs so many, and two hundred are read at once.</summary>
    const int Longest = 5000;

    /// <summary>What the server knows itself, and what would make somebody look like one of the people behind the game.</summary>
    static readonly string[] unbelieved = ["id", "n", "playerId", "playerName", "usrrl", "lastOnline"];

    /// <summary>Keeps how the player has described himself last. One that is too long is left out.</summary>
    public static Task Keep(Player player, Record? summary)
    {
        if (summary is null)
            return Task.CompletedTask;
        var shown = new Record(summary.Where(static entry => !unbelieved.Contains(entry.Key)));
        player.Record.Merits.Correct(shown, player.Now); // boards show it as it is stored
        var text = Json.Write(shown);
        return text.Length > Longest ? Task.CompletedTask : player.WriteDocument(Type, text);
    }

    /// <summary>Those whom the reader may see as they are. Somebody whose account has just ended is missing.</summary>
    public async Task<FoundPlayer[]> Show(Player reader, string[] players, PresenceState[] states)
    {
        await using var database = await databases.CreateDbContextAsync();
        var known = await database.Records.Where(row => row.Kind == PlayerRecord.Kind && players.Contains(row.Id))
            .ToDictionaryAsync(static row => row.Id, static row => Forms.Read<NamePlate>(row.Text));
        var shown = await database.Documents.AsNoTracking().Where(row => row.Type == Type && players.Contains(row.Player))
            .ToDictionaryAsync(static row => row.Player);
        if (players.Where(player => !shown.ContainsKey(player)).ToArray() is { Length: > 0 } newcomers)
        {
            foreach (var row in await documents.Read(reader, row => row.Type == Profile && newcomers.Contains(row.Player)))
                shown[row.Player] = row;
        }
        return
        [
            .. players.Zip(states).Where(one => known.ContainsKey(one.First)).Select(one => new FoundPlayer(
                one.First, known[one.First].Name ?? "", known[one.First].PictureUrl,
                Write(shown.GetValueOrDefault(one.First), known[one.First], one.Second))),
        ];
    }

    Document? Write(StoredDocument? row, Merits merits, PresenceState state)
    {
        if (!Json.TryReadRecord(row?.Text, out var summary))
            summary = [];
        else if (row!.Type == Profile)
            summary = Summarise(new RecordReader(summary).Part("profile_pub"));
        if (summary.Count > 0)
            merits.Correct(summary, time.GetUtcNow());
        if (state.LastOnline is { } seen)
            summary["lastOnline"] = DateTimeOffset.FromUnixTimeMilliseconds(seen).UtcTicks;
        return summary.Count > 0 ? Document.Of(summary) : null;
    }

    /// <summary>The profile's values under the keys of a summary.</summary>
    static Record Summarise(RecordReader profile)
    {
        var summary = new Record();
        foreach (var (key, value) in new (string, object?)[]
        {
            ("cc", profile.Text("p_cc")), ("avtr", profile.Record("p_at")),
            ("d_e", IdOf("p_embl")), ("d_f", IdOf("p_id_fr")), ("d_of", IdOf("p_id_outfr")), ("d_n", IdOf("p_id_nmplt")),
        })
        {
            if (value is not null)
                summary[key] = value;
        }
        return summary;

        object? IdOf(string key) => profile.Part(key).Long("id", 0) is not 0 and var id ? id : null;
    }

    /// <summary>Of a player's record only what others read.</summary>
    sealed record NamePlate(string? Name = null) : Merits;
}
