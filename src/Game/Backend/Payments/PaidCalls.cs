using Brinewake.Line;

namespace Quarvel.Corvane;

/// <summary>
/// Purchases and awards that have no answer yet, or whose answer has not been applied. Who wishes the same again after a break, or after
/// the end of the game, goes on with the old one: the server then repeats its first answer, and nobody pays twice.
/// </summary>
sealed class PaidCalls
{
    const string Key = "paidCalls";

    /// <summary>Whoever lives through so many breaks never asked for the first again.</summary>
    const int Most = 100;
    readonly HashSet<string> underWay = [];

    static List<PaidCall> Kept
    {
        get => StoredDocument.Read(
            Key, static list => Json.AsList(list).ConvertAll(static call => PaidCall.Read(Json.AsRecord(call))), static () => []);
        set => StoredDocument.Write(Key, value.ConvertAll<object?>(static call => call.ToDictionary()));
    }

    /// <summary>It is on the disk before it is sent.</summary>
    public PaidCall Begin(string account, string script, Record request, Payment payment)
    {
        var wish = Describe(script, payment.Ware ?? Json.Write(request)); // a ware may have another price the next time
        var kept = Kept;
        var left = kept.Find(call => call.Account == account && call.Wish == wish && !underWay.Contains(call.Id));
        if (left is null && payment.TellsFinds && !KeptData.IsOfAnother(account))
            FoundBlueprints.Tell(request);
        var call = left is null ? new PaidCall(account, wish, CallId.New(), request) : left with { Request = Renew(left.Request, request) };
        Kept = [.. kept.Where(other => other != left).TakeLast(Most - 1), call];
        PlayerPrefsWrapper.Save();
        underWay.Add(call.Id);
        return call;
    }

    public bool IsUnderWay(string account, string script, string ware) => Kept.Exists(call =>
        call.Account == account && call.Wish == Describe(script, ware) && underWay.Contains(call.Id));

    /// <summary>Those that a break or the end of the game has left without an answer.</summary>
    public List<PaidCall> FindLeft(string account, string script) => Kept.FindAll(call =>
        call.Account == account && call.Script == script && !underWay.Contains(call.Id));

    /// <summary>Its answer has been applied.</summary>
    public static void End(PaidCall ended) => Kept = Kept.FindAll(call => call.Id != ended.Id);

    /// <summary>Whether it has counted is not known. Until the wish is made again, nothing happens.</summary>
    public void Pause(PaidCall call) => underWay.Remove(call.Id);

    /// <summary>If the old one has counted, its answer comes again. If not, today's price holds, with the finds that went along.</summary>
    static Record Renew(Record left, Record request)
    {
        var renewed = new Record(left);
        foreach (var (key, value) in request)
            renewed[key] = value;
        return renewed;
    }

    static string Describe(string script, string wish) => $"{script} {wish}";
}
