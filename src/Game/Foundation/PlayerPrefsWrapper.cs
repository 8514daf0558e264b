namespace Quarvel.Corvane;

/// <summary>
/// The local store of all features, each under short keys of its own. A change lasts from the end of its frame on, or once
/// <see cref="Save"/> has returned.
/// </summary>
public static class PlayerPrefsWrapper
{
    static Preferences Store => Host.Current.Preferences;

    public static string GetString(string key, string defaultValue = "") => Store.Get(key, defaultValue);

    /// <summary>The text as it was before it was last saved; empty when there is none.</summary>
    public static string GetEarlierString(string key) => Store.GetEarlier(key, "");
    public static void SetString(string key, string value) => Store.Set(key, value);
    public static bool GetBool(string key, bool defaultValue = false) => Store.Get(key, defaultValue);
    public static void SetBool(string key, bool value) => Store.Set(key, value);
    public static int GetInt(string key, int defaultValue = 0) => Store.Get(key, defaultValue);
    public static void SetInt(string key, int value) => Store.Set(key, value);
    public static long GetLong(string key, long defaultValue = 0) => Store.Get(key, defaultValue);
    public static void SetLong(string key, long value) => Store.Set(key, value);
    public static float GetFloat(string key, float defaultValue = 0) => Store.Get(key, defaultValue);
    public static void SetFloat(string key, float value) => Store.Set(key, value);
    public static double GetDouble(string key, double defaultValue = 0) => Store.Get(key, defaultValue);
    public static void SetDouble(string key, double value) => Store.Set(key, value);

    /// <summary>Keeps a value of no account, which a crash may take: no frame waits for it.</summary>
    public static void Note<T>(string key, T value) where T : notnull => Store.Note(key, value);
    public static bool HasKey(string key) => Store.Has(key);
    public static void DeleteKey(string key) => Store.Delete(key);
    public static void DeleteAll() => Store.DeleteAll();

    /// <summary>What is saved in the course of these changes reaches the disk at their end, all or nothing.</summary>
    public static void SaveTogether(Action changes) => Store.SaveTogether(changes);

    public static void Save()
    {
        Constants.LogDebug("[PlayerPrefsWrapper] Save");
        Store.Save();
    }
}
