using System.Text;

namespace Quarvel.Corvane;

/// <summary>
/// What came from the server, in a folder of its own. A file counts once its manifest lies beside it, which is written last: so a crash
/// leaves nothing that looks whole. Works on any thread.
/// </summary>
public sealed class ContentStore(string? dataFolder)
{
    public const string Picture = ".png";
    readonly string? folder = dataFolder is null ? null : Path.Combine(dataFolder, "Content");

    public static ContentStore Current => new(Host.Current.Settings.DataFolder);

    /// <summary>The path of a file that is here; none for another, and for names that lead elsewhere.</summary>
    public string? Find(string name) =>
        PathOf(name) is { } path && File.Exists(path) && File.Exists(path + ContentFile.Manifest) ? path : null;

    public bool Holds(string name) => Find(name) is not null;

    /// <summary>Whether exactly this version is here, and as it came: what a disk has damaged is fetched anew.</summary>
    public bool Holds(ContentFile file)
    {
        try
        {
            return Find(file.Name) is { } path && new FileInfo(path).Length == file.Size
                && ReadManifest(File.ReadAllBytes(path + ContentFile.Manifest)) == file && file.Fits(File.ReadAllBytes(path));
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or FormatException)
        {
            return false;
        }
    }

    /// <summary>Keeps a file that does not count yet.</summary>
    public void Write(string name, ReadOnlySpan<byte> content)
    {
        var path = PathOf(name) ?? throw new InvalidDataException($"\"{name}\" has no place here.");
        Directory.CreateDirectory(folder!);
        File.Delete(path + ContentFile.Manifest);
        DurableFile.Write(path, content);
    }

    /// <summary>Lets a file count, if it is what its manifest tells. A wrong one is thrown away.</summary>
    public void Seal(string name, byte[] manifest)
    {
        if (PathOf(name) is not { } path || !File.Exists(path))
            throw new InvalidDataException($"\"{name}\" is not here.");
        var file = ReadManifest(manifest);
        if (file.Name != name || !file.Fits(File.ReadAllBytes(path)))
        {
            File.Delete(path);
            throw new InvalidDataException($"\"{name}\" is not what its manifest tells.");
        }
        DurableFile.Write(path + ContentFile.Manifest, manifest);
    }

    public void Save(ContentFile file, byte[] content)
    {
        if (!file.Fits(content))
            throw new InvalidDataException($"\"{file.Name}\" is not what the catalogue tells.");
        Write(file.Name, content);
        DurableFile.Write(PathOf(file.Name)! + ContentFile.Manifest, Encoding.UTF8.GetBytes(Forms.Write(file)));
    }

    /// <summary>Lets the pictures that are here go before those that the program has under the same names.</summary>
    public void PutBefore(Assets assets)
    {
        if (!Directory.Exists(folder))
            return;
        foreach (var path in Directory.EnumerateFiles(folder, "*" + Picture).Where(path => Holds(Path.GetFileName(path))))
            assets.Override<Image>(Path.GetFileNameWithoutExtension(path), () => new PixelImage(Bitmap.FromPng(File.ReadAllBytes(path))));
    }

    static ContentFile ReadManifest(byte[] manifest) => Forms.Read<ContentFile>(Encoding.UTF8.GetString(manifest));

    string? PathOf(string name) => folder is not null && ContentFile.IsName(name) ? Path.Combine(folder, name) : null;
}
