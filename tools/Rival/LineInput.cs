using System.Collections.Concurrent;
using System.Text;

namespace Brinewake.Rival;

/// <summary>Reads lines while the game goes on. One without an end is cut, so that nobody fills the memory with it.</summary>
sealed class LineInput
{
    const int LongestLine = 10_000;
    const int MostWaiting = 1000;
    readonly BlockingCollection<string> lines = new(MostWaiting);

    public LineInput(Stream source) => new Thread(() => Read(new StreamReader(source))) { IsBackground = true, Name = "Input" }.Start();

    /// <summary>Nobody is left who could say anything.</summary>
    public bool HasEnded => lines.IsCompleted;

    public bool TryTake(out string line) => lines.TryTake(out line!);

    void Read(StreamReader reader)
    {
        var line = new StringBuilder();
        for (var letter = reader.Read(); letter >= 0; letter = reader.Read())
        {
            if (letter == '\n')
            {
                lines.Add(line.ToString());
                line.Clear();
            }
            else if (line.Length < LongestLine)
                line.Append((char)letter);
        }
        // Half a line was meant to go on: its sender has died over it.
        lines.CompleteAdding();
    }
}
