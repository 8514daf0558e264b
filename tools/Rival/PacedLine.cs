using System.Diagnostics;

namespace Brinewake.Rival;

/// <summary>The line of a game without a window to its server. The game's time does not run away from the server's answers.</summary>
public sealed class PacedLine : IAsyncDisposable
{
    static readonly long framesEachSecond = (long)(TimeSpan.FromSeconds(1) / HeadlessHost.FrameLength);
    static readonly TimeSpan haste = TimeSpan.FromSeconds(0.5);
    readonly HeadlessHost host;
    readonly ServerLine line;
    long lastSecond;

    public PacedLine(HeadlessHost host, string server, TimeProvider time)
    {
        this.host = host;
        line = new ServerLine(new LineSettings { Servers = [server], Post = host.Post, Time = time });
        host.AwaitsAnswer = () => line.AwaitsAnswer;
        host.Stepped += KeepPace;
    }

    public IServerLine Line => line;

    public async ValueTask DisposeAsync()
    {
        host.Stepped -= KeepPace;
        host.AwaitsAnswer = null;
        await line.DisposeAsync();
    }

    /// <summary>
    /// What others do arrives without being asked for. So a game that goes faster than time asks something once in each of its seconds, and
    /// goes no faster than the answers come.
    /// </summary>
    void KeepPace()
    {
        if (host.Clock.Frame % framesEachSecond != 0)
            return;
        if (line.IsOpen && Stopwatch.GetElapsedTime(lastSecond) < haste)
            line.Call(new Heartbeat(), static _ => { });
        lastSecond = Stopwatch.GetTimestamp();
    }
}
