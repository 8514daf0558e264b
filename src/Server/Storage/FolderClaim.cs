namespace Brinewake.Server.Storage;

/// <summary>
/// One server at a time uses an SQLite file: two would each change what the other remembers. The system gives the folder free when the
/// process ends, however it ends.
/// </summary>
sealed class FolderClaim(ServerSettings settings) : IDisposable
{
    readonly FileStream? mark = settings.Database is null ? Take(settings.Folder) : null;

    public void Dispose() => mark?.Dispose();

    static FileStream Take(string folder)
    {
        try
        {
            Directory.CreateDirectory(folder);
            var mark = new FileStreamOptions { Mode = FileMode.OpenOrCreate, Access = FileAccess.ReadWrite, Share = FileShare.None };
            if (!OperatingSystem.IsWindows())
                mark.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite; // or others could hold it
            return new FileStream(Path.Combine(folder, "running.lock"), mark);
        }
        catch (IOException exception) when (exception.GetType() == typeof(IOException)) // not for a lack of something
        {
            throw new CannotStartException($"Another server uses {folder}, or the disk is full. --Data names another folder. {exception.Message}");
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            throw new CannotStartException($"The server keeps its data in {folder}, but cannot write there: {exception.Message}");
        }
    }
}
