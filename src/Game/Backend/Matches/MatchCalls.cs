using Brinewake.Line;

namespace Quarvel.Corvane;

/// <summary>
/// What the server has not yet heard of the player's matches, in the order in which it happened: a match must have begun before it ends.
/// It waits here through the end of the game, and goes to the account for which it was played.
/// </summary>
public static class MatchCalls
{
    const string Key = "matchCalls";
    const string BegunKey = "matchBegun";
    static readonly string summary = Forms.KeyOf(nameof(FinishedMatch.Friendsummary));
    static readonly string rows = Forms.KeyOf(nameof(FinishedMatch.LbData));
    static readonly string board = Forms.KeyOf(nameof(FinishedMatch.Lbtype));

    /// <summary>Somebody may play in a local network for months without ever reaching the server.</summary>
    const int Most = 100;

    static List<MatchCall> Waiting
    {
        get => StoredDocument.Read(
            Key, static list => Json.AsList(list).ConvertAll(static call => MatchCall.Read(Json.AsRecord(call))), static () => []);
        set
        {
            if (value.Count > 0)
                StoredDocument.Write(Key, value.ConvertAll<object?>(static call => call.ToDictionary()));
            else
                PlayerPrefsWrapper.DeleteKey(Key);
        }
    }

    /// <summary>The id of the call with which the last match between strangers began here; whatever is told of that match names it.</summary>
    public static string? Begun => PlayerPrefsWrapper.HasKey(BegunKey) ? PlayerPrefsWrapper.GetString(BegunKey) : null;

    public static void Begin(WrittenCall written)
    {
        if (Add(written) is { } call)
            PlayerPrefsWrapper.SetString(BegunKey, call.Id);
    }

    /// <summary>None while nobody has ever signed in on this device. The universal blueprints that were found go along.</summary>
    public static MatchCall? Add(WrittenCall written)
    {
        if (KeptData.Owner is not { } account)
            return null;
        var request = Json.AsRecord(Json.Read(written.Request));
        FoundBlueprints.Tell(request);
        var call = new MatchCall(account, written.Name, CallId.New(), request);
        var earlier = Waiting.TakeLast(Most - 1).ToList();
        foreach (var match in earlier.Where(match => match.Account == account))
            Shorten(match.Request, request);
        Waiting = [.. earlier, call];
        return call;
    }

    /// <summary>
    /// The server keeps how the player describes himself after his last match, and all of it is written with each shot: a hundred matches
    /// need not say it a hundred times.
    /// </summary>
    static void Shorten(Record earlier, Record latest)
    {
        if (latest.ContainsKey(summary))
            earlier.Remove(summary);
        if (latest.ContainsKey(rows) && Equals(latest.GetValueOrDefault(board), earlier.GetValueOrDefault(board)))
            earlier.Remove(rows);
    }

    public static MatchCall? FindNext(string? account, IReadOnlySet<string>? postponed = null) =>
        Waiting.Find(call => call.Account == account && (postponed is null || !call.IsPostponed(postponed)));
    public static MatchCall? FindLast(string? account) => Waiting.FindLast(call => call.Account == account);
    public static bool Has(MatchCall call) => Waiting.Exists(waiting => waiting.Id == call.Id);

    /// <summary>The server has answered, or will never hear of it.</summary>
    public static void Remove(MatchCall ended) => Waiting = Waiting.FindAll(call => call.Id != ended.Id);
}
