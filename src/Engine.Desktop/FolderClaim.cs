using System.Runtime.InteropServices;

namespace Brinewake.Engine.Desktop;

/// <summary>
/// One program at a time uses a folder of saved data: two would overwrite each other's. The system gives the folder free when the
/// program ends, however it ends.
/// </summary>
public sealed partial class FolderClaim : IDisposable
{
    /// <summary>What the systems answer when another program holds the file: Windows twice, Linux, macOS.</summary>
    static readonly int[] heldByAnother = [unchecked((int)0x80070020), unchecked((int)0x80070021), 11, 35];
    static readonly TimeSpan pause = TimeSpan.FromSeconds(0.05);
    const int MostPauses = 60;
    const int MostBytes = 10_000;
    const int Anybody = -1;
    readonly FileStream? mark;
    readonly string? call;

    FolderClaim(FileStream? mark, string? call) => (this.mark, this.call) = (mark, call);

    /// <summary>
    /// None when another program has the folder; that one is called. One that hears nothing any more may be about to end, and leaves the
    /// folder to whoever waits. A folder that cannot be written needs no claim.
    /// </summary>
    /// <param name="message">What the other program shall hear.</param>
    public static FolderClaim? TryTake(string? folder, string message = "")
    {
        if (folder is null)
            return new FolderClaim(null, null);
        var call = Path.Combine(folder, "running.call");
        var claim = TryMark(folder, call);
        if (claim is not null)
            return claim;
        Call(call, message);
        for (var pauses = 0; claim is null && pauses < MostPauses && File.Exists(call); pauses++)
        {
            Task.Delay(pause).Wait();
            claim = TryMark(folder, call);
        }
        return claim;
    }

    static FolderClaim? TryMark(string folder, string call)
    {
        try
        {
            Directory.CreateDirectory(folder);
            var mark = new FileStream(Path.Combine(folder, "running.lock"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            File.Delete(call);
            return new FolderClaim(mark, call);
        }
        catch (IOException exception) when (heldByAnother.Contains(exception.HResult))
        {
            return null;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            return new FolderClaim(null, null);
        }
    }

    /// <summary>What another program has said since the last question, perhaps nothing; none when nobody has called.</summary>
    public string? TakeCall()
    {
        if (mark is null || !File.Exists(call))
            return null;
        try
        {
            // The next call may come meanwhile.
            var taken = call + ".taken";
            File.Move(call!, taken, overwrite: true);
            var message = new FileInfo(taken).Length <= MostBytes ? File.ReadAllText(taken) : "";
            File.Delete(taken);
            return message;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    /// <summary>The message arrives whole or not at all.</summary>
    static void Call(string call, string message)
    {
        // Windows leaves a called window behind the others unless the program that the player has just started steps back for it.
        if (OperatingSystem.IsWindows())
            AllowFront(Anybody);
        try
        {
            var written = $"{call}.{Environment.ProcessId}";
            File.WriteAllText(written, message);
            File.Move(written, call, overwrite: true);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            // On a full disk the other window stays where it is.
        }
    }

    public void Dispose() => mark?.Dispose();

    [LibraryImport("user32.dll", EntryPoint = "AllowSetForegroundWindow")]
    private static partial int AllowFront(int process);
}
