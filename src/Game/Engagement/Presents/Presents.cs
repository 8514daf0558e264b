using Brinewake.Line;

namespace Quarvel.Corvane.UserEvents;

/// <summary>
/// What the players of this device have won and not seen yet. Whoever books something notes it here in the same save, and a window tells of it
/// when its player has time. It stays until he has closed that window.
/// </summary>
public static class Presents
{
    const string Key = "presents";

    /// <summary>Nobody looks at so many; the oldest are already booked, and only go untold.</summary>
    const int Most = 200;

    /// <summary>Gifts that were looked at in this run. Those left unopened come back with the next one.</summary>
    static string[] seenGifts = [];

    /// <summary>The player's own, in the order in which they are to be told.</summary>
    public static IEnumerable<Present> Waiting => Stored.Where(static present => present.Account == Player).Concat(
        Gifts.Unclaimed.Where(static gift => !seenGifts.Contains(gift.Id)).Select(static gift => new Present(gift.Id, Player, PresentKind.Gift, [])))
        .OrderBy(static present => present.Kind);

    static string Player => KeptData.Owner ?? "";

    static List<Present> Stored
    {
        get => StoredDocument.Read(Key, static list => Json.AsList(list).Select(Present.From).OfType<Present>().ToList(), static () => []);
        set => StoredDocument.Write(Key, value.TakeLast(Most).Select(static object? (present) => present.ToDictionary()).ToList());
    }

    /// <summary>For what the game itself has booked for its player.</summary>
    public static void Note(PresentKind kind, Record content) => Note(Player, kind, content);

    /// <summary>For what an answer of the server has brought: it may belong to an account whose data have yet to come.</summary>
    public static void NoteTold(PresentKind kind, Record content) => Note(BAASManager.Existing?.Account.BaasId ?? Player, kind, content);

    /// <summary>
    /// A gift has been opened, and its window tells what was in it. Whose game ends before he has closed that window reads it with the next start.
    /// </summary>
    public static void NoteOpened(Record gift)
    {
        if (gift.GetValueOrDefault("id") is not string { Length: > 0 } id)
            return;
        Gifts.AddClaimedId(id);
        Stored = [.. Stored.Where(present => present.Id != id), new(id, BAASManager.Existing?.Account.BaasId ?? Player, PresentKind.Gift, gift)];
    }

    /// <summary>More has become known of one that still waits.</summary>
    public static void Change(Present present, Record content) =>
        Stored = Stored.ConvertAll(other => other.Id == present.Id ? other with { Content = content } : other);

    /// <summary>The player has seen it, or nobody can show it.</summary>
    public static void StrikeOut(Present seen)
    {
        if (seen.Kind == PresentKind.Gift)
            seenGifts = [.. seenGifts, seen.Id];
        Stored = Stored.FindAll(present => present.Id != seen.Id);
    }

    /// <summary>The data of this device go on under another account: the first one, or that which stands in for a lost one.</summary>
    public static void Inherit(string? from, string account) =>
        Stored = Stored.ConvertAll(present => present.Account == (from ?? "") ? present with { Account = account } : present);

    static void Note(string account, PresentKind kind, Record content) => Stored = [.. Stored, new(CallId.New(), account, kind, content)];
}
