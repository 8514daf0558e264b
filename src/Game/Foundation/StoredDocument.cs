namespace Quarvel.Corvane;

/// <summary>
/// Documents in the local store. What cannot be read comes from the copy before, as far as there is one; the damaged text is kept under
/// another key, and the game goes on.
/// </summary>
public static class StoredDocument
{
    const string Aside = "_damaged";
    const string DamagedKey = "damagedDocuments";

    /// <summary>Something was damaged, and the player has not heard of it.</summary>
    public static bool HasUntoldDamage { get; set; }

    /// <summary>The keys of damaged documents, until whoever keeps them elsewhere, too, has seen to them.</summary>
    public static string[] Damaged
    {
        get => PlayerPrefsWrapper.GetString(DamagedKey).Split('\n', StringSplitOptions.RemoveEmptyEntries);
        set => PlayerPrefsWrapper.SetString(DamagedKey, string.Join('\n', value));
    }

    /// <summary>The document, taken whole. Where no copy is whole, <paramref name="partly"/> may still make something of it.</summary>
    public static T Read<T>(string key, Func<object?, T> read, Func<T> fallback, Func<object?, T>? partly = null)
    {
        if (!PlayerPrefsWrapper.HasKey(key))
            return fallback();
        var text = PlayerPrefsWrapper.GetString(key);
        if (TryRead(text, read, out var value, out var damage))
            return value;
        SetAside(key, damage!);
        if (PlayerPrefsWrapper.GetEarlierString(key) is { Length: > 0 } earlier && TryRead(earlier, read, out value, out _))
        {
            PlayerPrefsWrapper.SetString(key, earlier);
            return value;
        }
        if (partly is null || !TryRead(text, partly, out value, out _))
            return fallback();
        PlayerPrefsWrapper.SetString(key, text);
        return value;
    }

    /// <summary>The record of this key; an empty one when there is none.</summary>
    public static Record ReadRecord(string key) => Read(key, Json.AsRecord, static () => []);

    /// <summary>Reads the record entry by entry, so that a damaged one costs none of the others.</summary>
    public static RecordReader Open(string key)
    {
        var record = ReadRecord(key);
        return new RecordReader(
            record, () => Json.TryReadRecord(PlayerPrefsWrapper.GetEarlierString(key), out var earlier) ? earlier : null,
            entry => Keep(key, $"the value of {entry} cannot be read"));
    }

    public static void Write(string key, object? document) => PlayerPrefsWrapper.SetString(key, Json.Write(document));

    public static void SetAside(string key, string reason)
    {
        Keep(key, reason);
        PlayerPrefsWrapper.DeleteKey(key);
    }

    static void Keep(string key, string reason)
    {
        // What stays damaged is told once, however often it is read.
        if (PlayerPrefsWrapper.GetString(key + Aside) == PlayerPrefsWrapper.GetString(key))
            return;
        Host.Current.Log.Warning($"{key} is damaged: {reason}. It is kept as {key}{Aside}.");
        PlayerPrefsWrapper.SetString(key + Aside, PlayerPrefsWrapper.GetString(key));
        Damaged = [.. Damaged.Except([key]), key];
        HasUntoldDamage = true;
    }

    static bool TryRead<T>(string text, Func<object?, T> read, out T value, out string? damage)
    {
        try
        {
            (value, damage) = (read(Json.Read(text)), null);
            return true;
        }
        catch (Exception exception) when (Json.IsDamage(exception))
        {
            (value, damage) = (default!, exception.Message);
            return false;
        }
    }
}
