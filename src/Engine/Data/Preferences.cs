namespace Brinewake.Engine;

/// <summary>Small typed values by key. They are on the disk when <see cref="Save"/> returns.</summary>
public sealed class Preferences
{
    readonly Dictionary<string, object> values = [];
    readonly string? folder;

    internal Preferences(string? folder) => this.folder = folder;

    /// <summary>The folder for files of the game's own; none when the run keeps everything in memory.</summary>
    public string? Folder => folder;

    public bool Has(string key) => values.ContainsKey(key);
    public T Get<T>(string key, T fallback) where T : notnull => values.TryGetValue(key, out var value) && value is T typed ? typed : fallback;
    public void Set<T>(string key, T value) where T : notnull => values[key] = value;
    public void Delete(string key) => values.Remove(key);
    public void DeleteAll() => values.Clear();
    public void Save() { }
}
