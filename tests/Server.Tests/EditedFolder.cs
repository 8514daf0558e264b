using Brinewake.Server.Content;

namespace Brinewake.Server.Tests;

/// <summary>Prices, news and the like that a person edits while the server runs.</summary>
sealed class EditedFolder : IDisposable
{
    readonly DirectoryInfo folder;
    DateTime edited = new(2026, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    /// <param name="isOnly">Whether the server reads nothing else, or also what it brings along.</param>
    public EditedFolder(ContentFiles files, bool isOnly = true)
    {
        folder = isOnly ? Directory.CreateTempSubdirectory("brinewake") : Directory.CreateDirectory(files.Folders[0]);
        if (isOnly)
            files.Own = folder.FullName;
    }

    public void Write(string name, string text)
    {
        var file = Path.Combine(folder.FullName, name + ".json");
        File.WriteAllText(file, text);
        File.SetLastWriteTimeUtc(file, edited = edited.AddSeconds(1));
    }

    public void Dispose() => folder.Delete(recursive: true);
}
