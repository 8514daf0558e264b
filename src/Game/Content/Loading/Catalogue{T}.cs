namespace Quarvel.Corvane;

/// <summary>
/// Content by its number or name, such as all emblems. It may come late: until then there is an empty one, and whoever kept that looks
/// again at <see cref="OnLoaded"/>.
/// </summary>
public abstract class Catalogue<T> where T : Catalogue<T>, new()
{
    static T? instance;

    /// <summary>Raised after each load with the catalogue, or with none when it could not be had.</summary>
    public static event Action<T?>? OnLoaded;

    public static bool InstanceExists => instance is not null;

    public static T Instance
    {
        get
        {
            Load();
            return instance!;
        }
    }

    public static void Load()
    {
        if (instance is not null)
            return;
        AssetBundleManager.LoadContentAsset(typeof(T).Name, static asset =>
        {
            instance = asset as T ?? new T(); // whoever hears of it asks for it
            OnLoaded?.Invoke(asset as T);
        }, AssetType.Asset);
    }

    /// <summary>Takes in what has come since the last load.</summary>
    public static void ForceLoad()
    {
        instance = null;
        Host.Current.Assets.Forget<object>(typeof(T).Name);
        Load();
    }
}
