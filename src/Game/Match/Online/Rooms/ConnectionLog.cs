using System.Text;

namespace Quarvel.Corvane.Networking;

/// <summary>What has happened to the last connection, line by line, for whoever has to find out why it ended.</summary>
public static class ConnectionLog
{
    static StringBuilder? stream;

    public static void SetStream(string label, string content)
    {
        stream = new StringBuilder();
        AddStreamLine(label, content);
    }

    public static void AddStreamLine(string label, string content)
    {
        stream ??= new StringBuilder();
        if (stream.Length > 0)
            stream.Append('\n');
        stream.Append('[').Append(label).Append("] ").Append(content);
    }

    /// <summary>None before the first connection.</summary>
    public static string? GetStream() => stream?.ToString();
}
