namespace Quarvel.Corvane;

/// <summary>
/// What happens when a document on this device was damaged: empty as it is then, it must not take the place of the server's copy. Nothing
/// goes up before that has come back, with what was won since the damage.
/// </summary>
public sealed partial class KeptData
{
    const string LossKey = "keptLoss";
    static bool isPatchNoted;

    /// <summary>Which parts each document of this device holds, or which members of them.</summary>
    public Dictionary<string, string[]> PartsOf { get; init; } = [];

    /// <summary>Whether something was damaged that the server may still have.</summary>
    public static bool HasLoss => PlayerPrefsWrapper.HasKey(LossKey);

    /// <summary>Notes how what was damaged looks now: only what changes from here on is the player's gain.</summary>
    public void NoteLoss()
    {
        var damaged = StoredDocument.Damaged;
        var isPatched = Host.Current.Preferences.IsPatched && !isPatchNoted;
        if (damaged.Length == 0 && !isPatched)
            return;
        isPatchNoted |= isPatched;
        PlayerPrefsWrapper.SaveTogether(() =>
        {
            var losses = StoredDocument.ReadRecord(LossKey);
            foreach (var document in documents)
            {
                var isAnything = isPatched || damaged.Contains(AgreedKey + document.Name);
                var own = document.Write();
                var lost = damaged.Where(key => !IsUnsentCopy(key, document));
                foreach (var path in isAnything ? document.Select(static part => part.Key)
                    : lost.SelectMany(key => PartsOf.GetValueOrDefault(key, [])))
                {
                    if (document.Any(part => part.Key == path.Split('/')[0]))
                        losses[path] = Find(own, path);
                }
            }
            if (losses.Count > 0)
                StoredDocument.Write(LossKey, losses);
            StoredDocument.Damaged = [];
        });
    }

    /// <summary>
    /// Whether this came whole from the copy before, and nothing has gone up since. What the server lacked then, it lacks now: that is still
    /// the player's gain.
    /// </summary>
    static bool IsUnsentCopy(string key, KeptDocument document) =>
        PlayerPrefsWrapper.HasKey(key) && new[] { key, AgreedKey + document.Name, OnItsWayKey }.All(
            static key => PlayerPrefsWrapper.GetString(key) == PlayerPrefsWrapper.GetEarlierString(key));

    static void ForgetLoss() => PlayerPrefsWrapper.DeleteKey(LossKey);

    /// <summary>On what both sides agreed, but for what was lost: there the player's gain begins with the damage.</summary>
    static Record WithoutLost(Record agreed)
    {
        foreach (var (path, value) in StoredDocument.ReadRecord(LossKey))
        {
            var (part, member) = (path.Split('/')[0], path.Split('/')[^1]);
            if (part == member)
                agreed[part] = value;
            else if (agreed.GetValueOrDefault(part) is Record members)
                members[member] = value;
        }
        return agreed;
    }

    static object? Find(Record own, string path) => path.Split('/') is [var part, var member]
        ? (own.GetValueOrDefault(part) as Record)?.GetValueOrDefault(member)
        : own.GetValueOrDefault(path);
}
