namespace Quarvel.Corvane;

/// <summary>
/// The player's settings. They are read once, at their first use; whoever changes some calls <see cref="Save"/>. What is stored is the
/// player's own choice, also while something else overrules it.
/// </summary>
public static partial class Options
{
    const string Key = "opt_dat";
    const long LowMemory = 1025L << 20;
    static bool initialized;
    static bool? isLowMemoryDevice;

    /// <summary>Raised before the value changes.</summary>
    public static event Action<bool>? OnOptionChangedRewardedVideo;

    public static bool IsLowDisplaySettings => GameOptions.DisplaySettings == DisplaySettings.Low;
    public static bool IsLowMemoryDevice => isLowMemoryDevice ??= GC.GetGCMemoryInfo().TotalAvailableMemoryBytes < LowMemory;

    public static void Init()
    {
        if (!initialized)
            Load();
    }

    public static void Load()
    {
        initialized = true;
        StoredFields.Read(StoredDocument.Open(Key), Visit);
    }

    public static void Save()
    {
        Init();
        StoredDocument.Write(Key, StoredFields.Write(Visit));
        PlayerPrefsWrapper.Save();
    }

    static void Visit(StoredFields fields)
    {
        GameOptions.Visit(fields);
        CustomizeOptions.Visit(fields);
    }

    /// <summary>Setting a value reads the others first, too: saving would otherwise lose them or it.</summary>
    static ref T Loaded<T>(ref T field)
    {
        Init();
        return ref field;
    }
}
