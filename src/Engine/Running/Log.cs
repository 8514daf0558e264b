namespace Brinewake.Engine;

/// <summary>What the run has to say. Tests fail on an error that they did not expect.</summary>
public sealed class Log
{
    readonly HashSet<string> said = [];

    /// <summary>Receives each line; standard error by default.</summary>
    public event Action<LogLevel, string, Exception?>? Written;

    public void Info(string text) => Write(LogLevel.Info, text);
    public void Warning(string text) => Write(LogLevel.Warning, text);
    public void InfoOnce(string text) => Once(LogLevel.Info, text);
    public void Error(string text, Exception? exception = null) => Write(LogLevel.Error, text, exception);

    /// <summary>Warns of a thing once in a run, however often it is met.</summary>
    public void WarnOnce(string text) => Once(LogLevel.Warning, text);

    /// <summary>Names a text, a picture or a sound that is not there, once in a run.</summary>
    public void Missing(string text) => Once(LogLevel.Missing, text);

    void Once(LogLevel level, string text)
    {
        lock (said)
        {
            if (!said.Add(text))
                return;
        }
        Write(level, text);
    }

    void Write(LogLevel level, string text, Exception? exception = null)
    {
        if (Written is { } receivers)
            receivers(level, text, exception);
        else
            Console.Error.WriteLine(exception is null ? $"{level}: {text}" : $"{level}: {text}\n{exception}");
    }
}
