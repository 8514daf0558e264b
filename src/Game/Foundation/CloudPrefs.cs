namespace Quarvel.Corvane;

/// <summary>
/// An older door to the same store as <see cref="PlayerPrefsWrapper"/>. The copy in the cloud that it was made for is gone; what it
/// keeps beyond that are whole records. Nothing in the game calls it; the wrapper and <see cref="StoredDocument"/> do this.
/// </summary>
public sealed class CloudPrefs : Singleton<CloudPrefs>
{
    public static string GetString(string key, string defaultValue = "") => PlayerPrefsWrapper.GetString(key, defaultValue);
    public static void SetString(string key, string value) => PlayerPrefsWrapper.SetString(key, value);
    public static bool GetBool(string key, bool defaultValue = false) => PlayerPrefsWrapper.GetBool(key, defaultValue);
    public static void SetBool(string key, bool value) => PlayerPrefsWrapper.SetBool(key, value);
    public static int GetInt(string key, int defaultValue = 0) => PlayerPrefsWrapper.GetInt(key, defaultValue);
    public static void SetInt(string key, int value) => PlayerPrefsWrapper.SetInt(key, value);
    public static long GetLong(string key, long defaultValue = 0) => PlayerPrefsWrapper.GetLong(key, defaultValue);
    public static void SetLong(string key, long value) => PlayerPrefsWrapper.SetLong(key, value);
    public static float GetFloat(string key, float defaultValue = 0) => PlayerPrefsWrapper.GetFloat(key, defaultValue);
    public static void SetFloat(string key, float value) => PlayerPrefsWrapper.SetFloat(key, value);
    public static double GetDouble(string key, double defaultValue = 0) => PlayerPrefsWrapper.GetDouble(key, defaultValue);
    public static void SetDouble(string key, double value) => PlayerPrefsWrapper.SetDouble(key, value);
    public static bool HasKey(string key) => PlayerPrefsWrapper.HasKey(key);
    public static void DeleteKey(string key) => PlayerPrefsWrapper.DeleteKey(key);
    public static void DeleteAll() => PlayerPrefsWrapper.DeleteAll();

    public static void SetDictionary(string key, Record dictionary) => StoredDocument.Write(key, dictionary);
    public static Record GetDictionary(string key) => StoredDocument.ReadRecord(key);

    /// <summary>Nothing is left to do: what its callers have changed is stored already.</summary>
    public static void Save(bool forceSave) { }

    public static void Load(Action callback) => callback();
}
