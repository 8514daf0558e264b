namespace Quarvel.Corvane;

/// <summary>Documents in the local store. What cannot be read is reported and set aside under another key; the game goes on without it.</summary>
public static class StoredDocument
{
    const string Aside = "_damaged";

    public static T Read<T>(string key, Func<object?, T> read, Func<T> fallback)
    {
        if (!PlayerPrefsWrapper.HasKey(key))
            return fallback();
        try
        {
            return read(Json.Read(PlayerPrefsWrapper.GetString(key)));
        }
        catch (Exception exception) when (Json.IsDamage(exception))
        {
            SetAside(key, exception.Message);
            return fallback();
        }
    }

    /// <summary>The record of this key; an empty one when there is none.</summary>
    public static Record ReadRecord(string key) => Read(key, Json.AsRecord, static () => []);

    public static void Write(string key, object? document) => PlayerPrefsWrapper.SetString(key, Json.Write(document));

    public static void SetAside(string key, string reason)
    {
        Host.Current.Log.Warning($"{key} is not readable and begins anew: {reason}");
        PlayerPrefsWrapper.SetString(key + Aside, PlayerPrefsWrapper.GetString(key));
        PlayerPrefsWrapper.DeleteKey(key);
    }
}
