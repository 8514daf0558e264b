namespace Brinewake.Rival;

/// <summary>The line of a game without a window to its server. The game's time does not run away from the server's answers.</summary>
public sealed class PacedLine : IAsyncDisposable
{
    static readonly long framesEachSecond = (long)(TimeSpan.FromSeconds(1) / HeadlessHost.FrameLength);
    readonly HeadlessHost host;
    readonly ServerLine line;

    /// <param name="isConfirmed">See <see cref="LineSettings.IsConfirmed"/>.</param>
    public PacedLine(HeadlessHost host, string server, TimeProvider time, bool isConfirmed = false)
    {
        this.host = host;
        line = new ServerLine(new LineSettings { Servers = [server], Post = host.Post, Time = time, IsConfirmed = isConfirmed });
        host.AwaitsAnswer = () => line.AwaitsAnswer;
        host.Stepped += KeepPace;
    }

    public IServerLine Line => line;
    public int LeftToServer => line.LeftToServer;
    public int AnswersOnTheirWay => line.AnswersOnTheirWay;

    public async ValueTask DisposeAsync()
    {
        host.Stepped -= KeepPace;
        host.AwaitsAnswer = null;
        await line.DisposeAsync();
    }

    /// <summary>
    /// What others do arrives without being asked for. So a game asks something once in each of its seconds, and goes no faster than the
    /// answers come.
    /// </summary>
    void KeepPace()
    {
        if (line.IsOpen && host.Clock.Frame % framesEachSecond == 0)
            line.Call(new Heartbeat(), static _ => { });
    }
}
