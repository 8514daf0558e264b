namespace Brinewake.Server.Content;

/// <summary>
/// What games fetch beside the program. It is read once, when the server starts: the voices, and the folder Offered, in which each file lies
/// in a folder with the name of its label.
/// </summary>
public sealed class AssetShelf
{
    /// <summary>The label of what every game fetches at its start.</summary>
    const string Preload = "preload";
    readonly Dictionary<string, (ContentFile File, string Path)> files = [];

    public AssetShelf(ContentFiles content, ILogger<AssetShelf> log)
    {
        foreach (var path in List(Path.Combine(content.Folder, "Voices"), "*.voice"))
        {
            foreach (var pack in PacksOf(Path.GetFileNameWithoutExtension(path)))
                Add(pack, pack, path);
        }
        foreach (var path in List(Path.Combine(content.Folder, "Offered"), "*"))
        {
            var name = Path.GetFileName(path);
            if (!ContentFile.IsName(name) || !Add(name, Path.GetFileName(Path.GetDirectoryName(path)!), path))
                log.LogError("{File} is not offered: its name has other signs than letters, digits, _ and -, or there are two of it.", path);
        }
        // An empty list is nothing to fetch.
        if (content.Read<AdornmentList>(AdornmentList.Name).Adornments.Length > 0)
            Add(AdornmentList.Name + ".json", Preload, Path.Combine(content.Folder, AdornmentList.Name + ".json"));
        Catalogue = new ContentCatalogue([.. files.Values.Select(static known => known.File)]);
    }

    public ContentCatalogue Catalogue { get; }

    public (ContentFile File, string Path)? Find(string name) => files.TryGetValue(name, out var known) ? known : null;

    /// <summary>A recording is spoken in several styles, which the game gives it. An old machine has one voice only.</summary>
    static string[] PacksOf(string voice) => voice.EndsWith("_female", StringComparison.Ordinal)
        ? [$"sfx_default_{voice}", $"sfx_military_{voice}"] : [$"sfx_default_{voice}", $"sfx_military_{voice}", $"sfx_retro_{voice}"];

    static IEnumerable<string> List(string folder, string pattern) => Directory.Exists(folder)
        ? Directory.EnumerateFiles(folder, pattern, SearchOption.AllDirectories).Order(StringComparer.Ordinal) : [];

    bool Add(string name, string label, string path) => files.TryAdd(name, (ContentFile.Of(name, label, File.ReadAllBytes(path)), path));
}
