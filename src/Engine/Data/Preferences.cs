namespace Brinewake.Engine;

/// <summary>
/// Small typed values by key: texts, booleans, whole and decimal numbers. They are on the disk when <see cref="Save"/> returns, and
/// in any case before the player sees the frame in which they have changed, unless that frame <see cref="Follow">follows</see> from
/// what is stored.
/// </summary>
public sealed partial class Preferences
{
    static readonly TimeSpan pauseAfterRefusal = TimeSpan.FromSeconds(10);
    readonly PreferencesFile? file;
    Dictionary<string, object>? values;
    Dictionary<string, object>? earlier;
    TimeSpan refusedAt;
    bool isChanged;
    bool isHeldBack;
    bool isDamaged;

    internal Preferences(HostSettings settings)
    {
        Folder = settings.DataFolder;
        file = Folder is null ? null : new PreferencesFile(Folder) { Delay = settings.DiskDelay };
        mayRunOn = settings.RunsOnWhileSaving;
    }

    /// <summary>The folder for files of the game's own; none when the run keeps everything in memory.</summary>
    public string? Folder { get; }

    /// <summary>Whether the last attempt to save failed, as on a full disk.</summary>
    public bool IsRefused { get; private set; }

    /// <summary>Whether the file was damaged when this run read it.</summary>
    public bool WasDamaged => Values is not null && isDamaged;

    /// <summary>Whether some values may be missing or older than the others, since the file was damaged.</summary>
    public bool IsPatched => WasDamaged && file!.IsPatched;

    public bool Has(string key) => Values.ContainsKey(key);

    /// <summary>The value, when it is of this type.</summary>
    public T Get<T>(string key, T fallback) where T : notnull =>
        Values.TryGetValue(key, out var value) && value is T typed ? typed : fallback;

    /// <summary>The value as it was one save before this run began, for what turns out to be damaged only when it is used.</summary>
    public T GetEarlier<T>(string key, T fallback) where T : notnull
    {
        _ = Values;
        return (earlier ??= file?.ReadEarlier() ?? []).TryGetValue(key, out var value) && value is T typed ? typed : fallback;
    }

    public void Set<T>(string key, T value) where T : notnull
    {
        if (Put(key, value))
            isNew = true;
    }

    /// <summary>Keeps what a crash may take: no frame waits until it is on the disk.</summary>
    public void Note<T>(string key, T value) where T : notnull => Put(key, value);

    bool Put<T>(string key, T value) where T : notnull
    {
        if (value is not (string or bool or int or long or float or double))
            throw new ArgumentException($"A {typeof(T).Name} cannot be kept in the preferences.");
        if (Values.TryGetValue(key, out var old) && old.Equals(value))
            return false;
        Values[key] = value;
        return isChanged = true;
    }

    public void Delete(string key)
    {
        if (Values.Remove(key))
            isChanged = isNew = true;
    }

    public void DeleteAll()
    {
        if (Values.Count == 0)
            return;
        Values.Clear();
        isChanged = isNew = true;
    }

    Dictionary<string, object> Values
    {
        get
        {
            if (values is not null)
                return values;
            values = file?.Read(out isDamaged) ?? [];
            // Otherwise what was saved from a damaged file would be in memory alone.
            isChanged = isDamaged && values.Count > 0;
            return values;
        }
    }
}
