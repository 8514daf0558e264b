/*
 * Appends events as lines of JSON from a background task, so that callers of Log, SetProperty and
 * SetUser do not wait for the disk. New lines go through Add, which puts them into waiting and
 * starts WriteAll unless it is running; WriteAll then fetches whole batches with TakeLines until
 * none is left. The lock gate guards waiting, known, isWriting and the start of the task. Flush
 * and Dispose block until the current task has ended.
 */
using System.Globalization;
using System.Text;

namespace Quarvel.Corvane.UserEvents;

/// <summary>
/// Keeps what the player does in his own data folder, a line of JSON for each event, and sends it to nobody. A worker writes; what the disk
/// refuses is lost. When the file is full it becomes the earlier one, and the one before it goes; the new one begins with who plays.
/// </summary>
public sealed class Journal(string folder) : IAnalytics
{
    public const string FileName = "journal.jsonl";
    public const string EarlierFileName = "journal.earlier.jsonl";
    const int MostBytes = 1_000_000;

    /// <summary>Stands among the properties for who plays.</summary>
    const string User = "";
    readonly string path = Path.Combine(folder, FileName);
    readonly Log log = Host.Current.Log;
    readonly FrameClock clock = Host.Current.Clock;
    readonly Lock gate = new();
    readonly Dictionary<string, string> known = [];
    List<Record> waiting = [];
    Task writing = Task.CompletedTask;
    bool isWriting;

    public void Log(string name, Record parameters)
    {
        var line = new Record { ["event"] = name };
        if (parameters.Count > 0)
            line["with"] = parameters;
        Add(line);
    }

    public void SetProperty(string name, string value)
    {
        if (IsNew(name, value))
            Add(Tell(name, value));
    }

    public void SetUser(string id)
    {
        if (IsNew(User, id))
            Add(Tell(User, id));
    }

    /// <summary>Returns when all lines are written.</summary>
    public void Flush() => writing.Wait();

    public void Dispose() => Flush();

    /// <summary>Each login tells again who plays.</summary>
    bool IsNew(string name, string value)
    {
        // Comparing and noting share one lock, so two threads that bring the same value write one
        // line.
        lock (gate)
        {
            if (known.GetValueOrDefault(name) == value)
                return false;
            known[name] = value;
            return true;
        }
    }

    static Record Tell(string name, string value) => name == User ? new() { ["user"] = value } : new() { ["property"] = name, ["value"] = value };

    void Add(Record line)
    {
        // The time goes in front of what Log or Tell has filled in. The invariant culture keeps
        // the calendar and the colons alike on devices of any language.
        line.Insert(0, "at", clock.UtcNow.ToString("yyyy-MM-dd'T'HH:mm:ss'Z'", CultureInfo.InvariantCulture));
        lock (gate)
        {
            waiting.Add(line);
            // The running worker looks at waiting once more before it stops, so this line needs no
            // second task.
            if (isWriting)
                return;
            isWriting = true;
            writing = Task.Run(WriteAll);
        }
    }

    void WriteAll()
    {
        while (TakeLines() is { } lines)
        {
            try
            {
                Write(lines);
            }
            catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
            {
                log.WarnOnce($"{FileName} cannot be written: {exception.Message}");
            }
        }
    }

    List<Record>? TakeLines()
    {
        lock (gate)
        {
            // Finding the list empty and clearing isWriting must stay under the lock that Add
            // takes. Otherwise a line added between the two would lie there with no worker until
            // the next one came.
            if (waiting.Count == 0)
            {
                isWriting = false;
                return null;
            }
            var lines = waiting;
            // The worker now has the old list to itself and can encode and write it without
            // holding up callers.
            waiting = [];
            return lines;
        }
    }

    void Write(List<Record> lines)
    {
        Directory.CreateDirectory(folder);
        var text = Encode(lines);
        // The batch is weighed whole, before it is written: 999,900 bytes and a batch of 200 make
        // 1,000,100, so the file moves away first. Exactly 1,000,000 still fits.
        if (new FileInfo(path) is { Exists: true } file && file.Length + text.Length > MostBytes)
        {
            file.MoveTo(Path.Combine(folder, EarlierFileName), overwrite: true);
            // What is known takes the time of the batch's first line, so that it does not seem
            // later than the events it precedes.
            text = [.. Encode(TellKnown(lines[0]["at"])), .. text];
        }
        var options = new FileStreamOptions { Mode = FileMode.Append, Access = FileAccess.Write, Share = FileShare.ReadWrite | FileShare.Delete };
        // Setting this mode throws on Windows. Elsewhere it lets the owner alone read and write a
        // newly created file.
        if (!OperatingSystem.IsWindows())
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        using var stream = new FileStream(path, options);
        stream.Write(text);
    }

    static byte[] Encode(List<Record> lines) => Encoding.UTF8.GetBytes(string.Concat(lines.Select(static line => Json.Write(line) + "\n")));

    List<Record> TellKnown(object? time)
    {
        lock (gate)
        {
            var told = known.Select(static property => Tell(property.Key, property.Value)).ToList();
            told.ForEach(line => line.Insert(0, "at", time));
            return told;
        }
    }
}
