namespace Brinewake.Engine;

/// <summary>Files that a crash never leaves half written: they are written beside the old one, which they then replace.</summary>
public static class DurableFile
{
    /// <summary>
    /// A private file is for the user who runs the game alone; on Windows the folders of a user are that already. The file that was there
    /// can stay under another name.
    /// </summary>
    public static void Write(string path, ReadOnlySpan<byte> content, bool isPrivate = false, string? keepsAs = null)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        var beside = path + ".new";
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
        if (isPrivate && !OperatingSystem.IsWindows())
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        using (var file = new FileStream(beside, options))
        {
            file.Write(content);
            file.Flush(flushToDisk: true);
        }
        if (keepsAs is not null && File.Exists(path))
            File.Replace(beside, path, keepsAs);
        else
            File.Move(beside, path, overwrite: true);
    }

    /// <summary>Gives a damaged file another name, so that nothing overwrites it, and says so.</summary>
    public static void SetAside(string path, string reason)
    {
        var name = Path.GetFileNameWithoutExtension(path);
        var aside = Path.Combine(
            Path.GetDirectoryName(path)!, FormattableString.Invariant($"{name}.damaged-{Host.Current.Clock.UtcNow:yyyyMMdd-HHmmss-fff}{Path.GetExtension(path)}"));
        try
        {
            File.Move(path, aside, overwrite: true);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Host.Current.Log.Error($"{Path.GetFileName(path)} is damaged ({reason}) and could not be set aside: {exception.Message}");
            return;
        }
        Host.Current.Log.Warning($"{Path.GetFileName(path)} is damaged ({reason}). It was set aside as {Path.GetFileName(aside)}.");
    }
}
