using System.IO.Compression;
using System.Text;

namespace Quarvel.Corvane;

/// <summary>
/// An opened file of pictures and data: a zip archive with "name.png" and "name.json" in it. Nothing in the game opens one;
/// <see cref="ContentStore"/> does this for files of the server.
/// </summary>
public sealed class AssetBundle : IDisposable
{
    const long LargestObject = 64 * 1024 * 1024;
    readonly ZipArchive archive;

    AssetBundle(ZipArchive archive) => this.archive = archive;

    /// <summary>Fails with an <see cref="InvalidDataException"/> when the file is no bundle.</summary>
    public static AssetBundle Open(string path) => new(ZipFile.OpenRead(path));

    /// <summary>The object of this name; none when the bundle does not hold one of this type. Takes time: not for the main thread.</summary>
    public object? Read(string name, AssetType type)
    {
        var ending = type switch { AssetType.Sprite => ".png", AssetType.Asset => ".json", _ => null };
        if (ending is null || archive.GetEntry(name + ending) is not { } entry)
            return null;
        if (entry.Length > LargestObject)
            throw new InvalidDataException($"{entry.FullName} is too large.");
        var content = new byte[entry.Length];
        using (var stream = entry.Open())
            stream.ReadExactly(content);
        return type == AssetType.Sprite ? new PixelImage(Bitmap.FromPng(content)) : Json.Read(Encoding.UTF8.GetString(content));
    }

    public void Dispose() => archive.Dispose();
}
