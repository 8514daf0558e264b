using System.Collections.Concurrent;

namespace Brinewake.Server.Content;

/// <summary>
/// Prices, constants, news and the like: JSON files beside the program that a person edits while it runs. A change holds from the next
/// question on; one that is not readable is reported, and what was there before stays.
/// </summary>
public sealed class ContentFiles(ServerSettings settings, ILogger<ContentFiles> log)
{
    readonly ConcurrentDictionary<string, Known> known = new();

    /// <summary>Where they lie, and beside them what games fetch.</summary>
    public string Folder => settings.Content ?? Path.Combine(AppContext.BaseDirectory, "Content");

    /// <summary>
    /// What stands in the file of this name, such as "constants". A server that starts with a damaged one goes on as if it were empty,
    /// since a slip of the pen in the news must not keep every player out.
    /// </summary>
    public T Read<T>(string name) where T : class, new()
    {
        var file = new FileInfo(Path.Combine(Folder, name + ".json"));
        var before = known.GetValueOrDefault(name);
        if (before is not null && before.Written == file.LastWriteTimeUtc)
            return (T)before.Content;
        T content;
        try
        {
            content = Forms.Read<T>(File.ReadAllText(file.FullName));
        }
        catch (Exception exception) when (exception is FormatException or IOException or UnauthorizedAccessException)
        {
            log.LogError("{File} is not readable, so {Instead}: {Reason}", file.FullName,
                before is null ? "nothing of it holds" : "its old content stays", exception.Message);
            content = (T?)before?.Content ?? new T();
        }
        known[name] = new Known(content, file.LastWriteTimeUtc);
        return content;
    }

    sealed record Known(object Content, DateTime Written);
}
