using System.Globalization;

namespace Brinewake.Rival;

/// <summary>
/// Notes what the player sees and what becomes of his line, whenever it changes, for whoever has to find out why a match has ended as it did.
/// </summary>
public sealed class Diary
{
    readonly TextWriter pages;
    readonly TimeProvider time;
    readonly string writer;
    string lastTold = "";

    /// <summary>What the player sees now, without the numbers: a countdown is no news.</summary>
    public string Seen { get; private set; } = "";

    /// <param name="writer">Stands before whatever he notes, where several write on the same pages.</param>
    public Diary(HeadlessHost host, TextWriter pages, TimeProvider time, string writer = "")
    {
        (this.pages, this.time, this.writer) = (pages, time, writer);
        Write("The game starts.");
        host.Log.Written += (level, text, exception) => Write($"{level}: {text} {exception}");
        host.Stepped += Look;
    }

    public void Note(string line, string answer)
    {
        if (line != "state")
            Write($"> {line}: {answer}");
    }

    public void Write(string text)
    {
        lock (pages) // the log speaks from any thread
            pages.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{time.GetUtcNow():HH:mm:ss.f} {writer}{text.ReplaceLineEndings(" ")}"));
    }

    void Look()
    {
        if (ConnectionLog.GetStream() is { } told && told != lastTold)
        {
            Write(told.StartsWith(lastTold, StringComparison.Ordinal) ? told[lastTold.Length..].Trim() : told);
            lastTold = told;
        }
        var seen = GameReport.Describe();
        var lasting = string.Concat(seen.Where(static letter => !char.IsDigit(letter)));
        if (lasting != Seen)
            Write(seen);
        Seen = lasting;
    }
}
