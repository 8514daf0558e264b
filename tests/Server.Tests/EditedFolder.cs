using Brinewake.Server.Content;

namespace Brinewake.Server.Tests;

/// <summary>The server reads only what is written here, as if a person had edited its prices and news.</summary>
sealed class EditedFolder : IDisposable
{
    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("brinewake");
    DateTime edited = new(2026, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    public EditedFolder(ContentFiles files) => files.Own = folder.FullName;

    public void Write(string name, string text)
    {
        var file = Path.Combine(folder.FullName, name + ".json");
        File.WriteAllText(file, text);
        File.SetLastWriteTimeUtc(file, edited = edited.AddSeconds(1));
    }

    public void Dispose() => folder.Delete(recursive: true);
}
