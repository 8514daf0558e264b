using System.Collections.Concurrent;

namespace Brinewake.Server.Content;

/// <summary>
/// Prices, constants, news and the like. The program brings its own files along, which the next version replaces; what a person writes down
/// lies in a folder apart and goes before them, value by value, while the server runs. A change that is not readable is reported, and what
/// was there before stays.
/// </summary>
public sealed class ContentFiles(ServerSettings settings, ILogger<ContentFiles> log)
{
    readonly ConcurrentDictionary<string, Known> known = new();

    /// <summary>What the program brings along. Only trials put something else in its place.</summary>
    public string Own { get; set; } = Path.Combine(AppContext.BaseDirectory, "Content");

    /// <summary>What a person has written down, and then the program's own; beside it what games fetch.</summary>
    public IReadOnlyList<string> Folders => [settings.Content ?? Path.Combine(settings.Folder, "Content"), Own];

    /// <summary>
    /// What holds under this name, such as "constants". A server that starts with a damaged file goes on as if it were not there, since a
    /// slip of the pen in the news must not keep every player out.
    /// </summary>
    public T Read<T>(string name) where T : class, new()
    {
        var files = Folders.Select(folder => new FileInfo(Path.Combine(folder, name + ".json"))).ToArray();
        var written = (files[0].LastWriteTimeUtc, files[1].LastWriteTimeUtc);
        var before = known.GetValueOrDefault(name);
        if (before is not null && before.Written == written)
            return (T)before.Content;
        var content = Take<T>(files, (T?)before?.Content);
        known[name] = new Known(content, written);
        return content;
    }

    T Take<T>(FileInfo[] files, T? before) where T : class, new()
    {
        for (; files.Length > 0; files = files[1..])
        {
            try
            {
                return Take<T>(files);
            }
            catch (Exception exception) when (exception is FormatException or IOException or UnauthorizedAccessException)
            {
                log.LogError("{File} is not readable, so {Instead}: {Reason}", Array.Find(files, static file => file.Exists),
                    before is null ? "nothing of it holds" : "what was there before stays", exception.Message);
                if (before is not null)
                    return before;
            }
        }
        return new T();
    }

    /// <summary>The first file goes before the others.</summary>
    static T Take<T>(FileInfo[] files) where T : class, new()
    {
        object? content = null;
        for (var i = files.Length - 1; i >= 0; i--)
        {
            if (files[i].Exists)
                content = Lay(Json.Read(File.ReadAllText(files[i].FullName)), content);
        }
        return content is null ? new T() : Forms.Read<T>(Json.Write(content));
    }

    /// <summary>Records are laid over each other, and null takes out what lies below. Lists and all else count as a whole.</summary>
    static object? Lay(object? above, object? below)
    {
        if (above is not Record change || below is not Record known)
            return above;
        var both = new Record(known);
        foreach (var (key, value) in change)
        {
            if (value is null)
                both.Remove(key);
            else
                both[key] = Lay(value, known.GetValueOrDefault(key));
        }
        return both;
    }

    sealed record Known(object Content, (DateTime, DateTime) Written);
}
