namespace Quarvel.Corvane;

/// <summary>
/// The player's settings. They are read once, at their first use; whoever changes some calls <see cref="Save"/>. What is stored is the
/// player's own choice, also while something else overrules it.
/// </summary>
public static partial class Options
{
    const long LowMemory = 1025L << 20;
    static StoredSettings settings = new("opt_dat", Visit);
    static bool? isLowMemoryDevice;

    /// <summary>Raised before the value changes.</summary>
    public static event Action<bool>? OnOptionChangedRewardedVideo;

    public static bool IsLowDisplaySettings => GameOptions.DisplaySettings == DisplaySettings.Low;
    public static bool IsLowMemoryDevice => isLowMemoryDevice ??= GC.GetGCMemoryInfo().TotalAvailableMemoryBytes < LowMemory;

    public static void Init() => settings.LoadIfNecessary();
    public static void Load() => settings.Load();
    public static void Save() => settings.Save();

    static void Visit(StoredFields fields)
    {
        GameOptions.Visit(fields);
        CustomizeOptions.Visit(fields);
    }

    static ref T Loaded<T>(ref T field) => ref settings.Loaded(ref field);
}
