using System.Globalization;

namespace Brinewake.Rival;

/// <summary>
/// Notes what the player sees and what becomes of his line, whenever it changes, for whoever has to find out why a match has ended as it did.
/// </summary>
sealed class Diary : IDisposable
{
    readonly StreamWriter pages;
    string lastSeen = "";
    string lastTold = "";

    /// <param name="file">The next game goes on in the same one.</param>
    public Diary(HeadlessHost host, string file)
    {
        pages = new StreamWriter(file, append: true) { AutoFlush = true };
        Write("The game starts.");
        host.Log.Written += (level, text, exception) => Write($"{level}: {text} {exception}");
        host.Stepped += Look;
    }

    public void Note(string line, string answer)
    {
        if (line != "state")
            Write($"> {line}: {answer}");
    }

    public void Dispose() => pages.Dispose();

    void Write(string text)
    {
        lock (pages) // the log speaks from any thread
            pages.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{TimeProvider.System.GetUtcNow():HH:mm:ss.f} {text.ReplaceLineEndings(" ")}"));
    }

    void Look()
    {
        if (ConnectionLog.GetStream() is { } told && told != lastTold)
        {
            Write(told.StartsWith(lastTold, StringComparison.Ordinal) ? told[lastTold.Length..].Trim() : told);
            lastTold = told;
        }
        var seen = GameReport.Describe();
        var lasting = string.Concat(seen.Where(static letter => !char.IsDigit(letter))); // a countdown is no news
        if (lasting != lastSeen)
            Write(seen);
        lastSeen = lasting;
    }
}
