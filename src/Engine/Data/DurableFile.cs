namespace Brinewake.Engine;

/// <summary>Files that a crash never leaves half written: they are written beside the old one, which they then replace.</summary>
public static class DurableFile
{
    public static void Write(string path, ReadOnlySpan<byte> content)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        var beside = path + ".new";
        using (var file = new FileStream(beside, FileMode.Create, FileAccess.Write))
        {
            file.Write(content);
            file.Flush(flushToDisk: true);
        }
        File.Move(beside, path, overwrite: true);
    }

    /// <summary>Gives a damaged file another name, so that nothing overwrites it, and says so.</summary>
    public static void SetAside(string path, string reason)
    {
        var name = Path.GetFileNameWithoutExtension(path);
        var aside = Path.Combine(
            Path.GetDirectoryName(path)!, FormattableString.Invariant($"{name}.damaged-{Host.Current.Clock.UtcNow:yyyyMMdd-HHmmss-fff}{Path.GetExtension(path)}"));
        File.Move(path, aside, overwrite: true);
        Host.Current.Log.Warning($"{Path.GetFileName(path)} is damaged ({reason}). It was set aside as {Path.GetFileName(aside)}.");
    }
}
