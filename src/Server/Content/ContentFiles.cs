using System.Collections.Concurrent;

namespace Brinewake.Server.Content;

/// <summary>
/// Prices, constants, news and the like: JSON files beside the program that a person edits while it runs. A change holds from the next
/// question on; one that is not readable is reported, and what was there before stays.
/// </summary>
public sealed class ContentFiles(ServerSettings settings, ILogger<ContentFiles> log)
{
    readonly ConcurrentDictionary<string, Known> known = new();

    string Folder => settings.Content ?? Path.Combine(AppContext.BaseDirectory, "Content");

    /// <summary>The record in the file of this name, such as "constants".</summary>
    public Record Read(string name)
    {
        var file = new FileInfo(Path.Combine(Folder, name + ".json"));
        var before = known.GetValueOrDefault(name);
        if (before is not null && before.Written == file.LastWriteTimeUtc)
            return before.Content;
        Record content;
        try
        {
            content = Json.AsRecord(Json.Read(File.ReadAllText(file.FullName)));
        }
        catch (Exception exception) when (before is not null && (exception is FormatException or IOException))
        {
            log.LogError("{File} is not readable, so its old content stays: {Reason}", file.FullName, exception.Message);
            content = before.Content;
        }
        known[name] = new Known(content, file.LastWriteTimeUtc);
        return content;
    }

    sealed record Known(Record Content, DateTime Written);
}
