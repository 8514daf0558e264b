using Brinewake.Server.Scripts;
using Brinewake.Server.Storage;
using Microsoft.EntityFrameworkCore;

namespace Brinewake.Server.Players;

/// <summary>
/// The caller, as a script sees him. What it changes here is stored in one commit with the call's answer, after the script has ended;
/// when it throws, nothing has happened.
/// </summary>
public sealed partial class Player(string id, PlayerRecord record, PlayerCall call, DateTimeOffset now, IDbContextFactory<ServerDatabase> databases)
{
    /// <summary>One in each second of thirty years. Versions count on from what a device says.</summary>
    const long MostChanges = 1_000_000_000;
    readonly Dictionary<string, string?> read = [];
    readonly Dictionary<string, StoredDocument> written = [];
    readonly HashSet<string> added = [];
    readonly Dictionary<string, long?> topics = [];
    Action<ServerDatabase>? alongside;

    public string Id => id;
    public PlayerRecord Record => record;
    public string Address => call.Address;
    public DateTimeOffset Now => now;

    /// <summary>The id of this call. Who changes another grain from here hands it on, since the call may come again.</summary>
    public string? CallId => call.Id;

    public required SaidLately Lately { get; init; }

    /// <summary>What the answer takes while it is made; free again when it goes out.</summary>
    internal IDisposable? Room { get; set; }
    internal string? Topics => topics.Count > 0 ? Forms.Write(topics) : null;
    internal bool HasEndedSessions { get; private set; }
    internal bool HasEnded { get; private set; }

    /// <summary>What his other devices hear when this call has counted.</summary>
    internal (NoticeKind Kind, string Text)? ToOtherDevices { get; private set; }
    internal bool HasWritten => alongside is not null || written.Count + addedScores.Count + changedScores.Count > 0;

    /// <summary>The document of this type, or none.</summary>
    public async Task<string?> ReadDocument(string type)
    {
        if (written.TryGetValue(type, out var document))
            return document.Text;
        if (read.TryGetValue(type, out var known))
            return known; // only his grain changes it
        await using var database = await databases.CreateDbContextAsync();
        return read[type] = await database.Documents.Where(row => row.Player == id && row.Type == type)
            .Select(static row => row.Text).FirstOrDefaultAsync();
    }

    /// <summary>Replaces the document of this type. Others read it only when it is shared.</summary>
    public async Task WriteDocument(string type, string text, bool isShared = false)
    {
        if (await ReadDocument(type) is null)
            added.Add(type);
        written[type] = new StoredDocument { Player = id, Type = type, Text = text, IsShared = isShared };
    }

    /// <summary>
    /// Replaces a document of the data that the player's devices share, and gives the version that they have now. A device that has not seen
    /// the last change must first take it up, or it would undo it; one that knows more than a server of yesterday's copy is right.
    /// </summary>
    public async Task<long> ChangeData(string type, Document document, long? knownVersion, bool isShared = false)
    {
        if (document.Text is not ['{', ..])
            throw new FormatException("A document is a JSON object.");
        if (knownVersion > MostChanges)
            throw new FormatException("Nobody has changed his data so often.");
        var version = record.Statistics.GetValueOrDefault(DataStored.Version);
        if (knownVersion < version)
            throw new Refusal(StatusCodes.Status409Conflict, Reason.DataHaveChanged, "Another device has changed the data.");
        await WriteDocument(type, document.Text, isShared);
        return record.Statistics[DataStored.Version] = Math.Max(version, knownVersion ?? 0) + 1;
    }

    /// <summary>Stores other rows in the commit of this call.</summary>
    public void Also(Action<ServerDatabase> change) => alongside += change;

    /// <summary>Whether one of these calls has counted before: with this id, or with any.</summary>
    public async Task<bool> HasBooked(string? callId, params string[] scripts)
    {
        await using var database = await databases.CreateDbContextAsync();
        return await database.Bookings.AnyAsync(row => row.Player == id && scripts.Contains(row.Script) && (callId == null || row.Id == callId));
    }

    /// <summary>Those of these calls that have counted before.</summary>
    public async Task<HashSet<string>> FindBooked(string script, IReadOnlyCollection<string> callIds)
    {
        if (callIds.Count == 0)
            return [];
        await using var database = await databases.CreateDbContextAsync();
        return await database.Bookings.Where(row => row.Player == id && row.Script == script && callIds.Contains(row.Id))
            .Select(static row => row.Id).ToHashSetAsync();
    }

    /// <summary>What this call was answered when it counted; none when it never has.</summary>
    public async Task<string?> FindAnswer(string script, string callId)
    {
        await using var database = await databases.CreateDbContextAsync();
        return await database.Bookings.Where(row => row.Player == id && row.Script == script && row.Id == callId)
            .Select(static row => row.Answer).FirstOrDefaultAsync();
    }

    /// <summary>Notes that something has counted that came with this call and may come again with another.</summary>
    public void Book(string kind, string itsId) => Also(database => database.Bookings.Add(new Booking
    {
        Player = id, Script = kind, Id = itsId, Answer = "", At = now.ToUnixTimeMilliseconds(),
    }));

    /// <summary>Lets the line of this call hear what a topic tells after this order. It stores nothing.</summary>
    public void Hear(string topic, long after) => topics[topic] = after;

    public void Leave(string topic) => topics[topic] = null;

    public void TellOtherDevices<T>(NoticeKind kind, T news) => ToOtherDevices = (kind, Forms.Write(new News<T>(news)));

    /// <summary>The session of this call.</summary>
    public OpenSession Session => record.Sessions.First(session => session.Hash == Secret.Hash(call.Secret));

    /// <summary>Leaves him only the session of this call, since what opens his profile has changed.</summary>
    public void EndOtherSessions()
    {
        var own = Session.Hash;
        record.PasswordLinks.Clear(); // they may have gone to an address that is no longer his
        HasEndedSessions = record.Sessions.RemoveAll(session => session.Hash != own) > 0;
    }

    /// <summary>Takes his record out of the database with this call.</summary>
    public void End() => HasEnded = HasEndedSessions = true;

    internal void StoreAlongside(ServerDatabase database)
    {
        foreach (var (type, document) in written)
            database.Entry(document).State = added.Contains(type) ? EntityState.Added : EntityState.Modified;
        StoreScores(database);
        alongside?.Invoke(database);
    }
}
