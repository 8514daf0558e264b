namespace Brinewake.Server.Scripts;

/// <summary>Tells of calls that could not be answered: the first at once, and then one line a minute, since thousands may fail together.</summary>
sealed class FailureLog(TimeProvider time, ILogger log)
{
    static readonly TimeSpan pause = TimeSpan.FromMinutes(1);
    readonly Lock gate = new();
    DateTimeOffset next;
    int untold;

    public void Note(string call, Exception exception)
    {
        int others;
        lock (gate)
        {
            var now = time.GetUtcNow();
            if (now < next)
            {
                untold++;
                return;
            }
            (next, others, untold) = (now + pause, untold, 0);
        }
        var reason = exception.GetBaseException().Message.ReplaceLineEndings("\n").Split('\n')[0];
        var more = others == 0 ? "" : FormattableString.Invariant($" (and {others} others since the last such line)");
        log.LogError("{Call} could not be answered{More}: {Reason}", call, more, reason);
    }
}
