using System.Diagnostics;

namespace Brinewake.Engine;

/// <summary>What code says that knows no host, written into the running host's log.</summary>
sealed class TraceToLog : TraceListener
{
    public override void TraceEvent(TraceEventCache? eventCache, string source, TraceEventType eventType, int id, string? message)
    {
        if (!Host.Exists)
            return;
        var log = Host.Current.Log;
        if (eventType <= TraceEventType.Error)
            log.Error(message ?? "");
        else if (eventType == TraceEventType.Warning)
            log.Warning(message ?? "");
        else
            log.Info(message ?? "");
    }

    public override void Write(string? message) { }

    public override void WriteLine(string? message)
    {
        if (Host.Exists)
            Host.Current.Log.Info(message ?? "");
    }
}
