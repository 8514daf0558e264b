namespace Brinewake.Engine;

/// <summary>
/// Small typed values by key: texts, booleans, whole and decimal numbers. They are on the disk when <see cref="Save"/> returns, and
/// in any case before the player sees the frame in which they have changed.
/// </summary>
public sealed class Preferences
{
    static readonly TimeSpan pauseAfterRefusal = TimeSpan.FromSeconds(10);
    readonly PreferencesFile? file;
    Dictionary<string, object>? values;
    Dictionary<string, object>? earlier;
    TimeSpan refusedAt;
    Task? writing;
    bool isChanged;
    bool isHeldBack;
    bool isDamaged;

    internal Preferences(string? folder)
    {
        Folder = folder;
        file = folder is null ? null : new PreferencesFile(folder);
    }

    /// <summary>The folder for files of the game's own; none when the run keeps everything in memory.</summary>
    public string? Folder { get; }

    /// <summary>Whether the last attempt to save failed, as on a full disk.</summary>
    public bool IsRefused { get; private set; }

    /// <summary>Whether the file was damaged when this run read it.</summary>
    public bool WasDamaged => Values is not null && isDamaged;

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
        if (value is not (string or bool or int or long or float or double))
            throw new ArgumentException($"A {typeof(T).Name} cannot be kept in the preferences.");
        if (Values.TryGetValue(key, out var old) && old.Equals(value))
            return;
        Values[key] = value;
        isChanged = true;
    }

    public void Delete(string key) => isChanged |= Values.Remove(key);

    public void DeleteAll()
    {
        isChanged |= Values.Count > 0;
        Values.Clear();
    }

    /// <summary>Writes the changes. A disk that refuses is logged once, and the next call tries again.</summary>
    public void Save()
    {
        FinishSaving();
        BeginWriting();
        FinishSaving();
    }

    /// <summary>Lets a worker write what this frame has changed while the frame is drawn.</summary>
    internal void BeginSaving()
    {
        FinishSaving();
        // A disk that refuses is not asked in every frame.
        if (!IsRefused || Host.Current.Clock.RealTime - refusedAt > pauseAfterRefusal)
            BeginWriting();
    }

    /// <summary>Returns when all that was begun is on the disk, or was refused.</summary>
    internal void FinishSaving()
    {
        if (writing is not { } task)
            return;
        writing = null;
        try
        {
            task.GetAwaiter().GetResult();
            IsRefused = false;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            if (!IsRefused)
                Host.Current.Log.Error($"The preferences could not be saved: {exception.Message}");
            (isChanged, IsRefused, refusedAt) = (true, true, Host.Current.Clock.RealTime);
        }
    }

    void BeginWriting()
    {
        if (!isChanged || file is null || isHeldBack)
            return;
        var content = PreferencesFile.Encode(Values);
        isChanged = false;
        writing = Task.Run(() => file.Write(content));
    }

    /// <summary>Saves at the end of these changes, whoever asks for it in between: after a crash all of them are there, or none.</summary>
    public void SaveTogether(Action changes)
    {
        var isFirst = !isHeldBack;
        isHeldBack = true;
        try
        {
            changes();
        }
        finally
        {
            isHeldBack = !isFirst;
            Save();
        }
    }

    /// <summary>Nobody needs to think of saving a small change.</summary>
    internal void EndFrame()
    {
        BeginSaving();
        FinishSaving();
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
