using System.Diagnostics;

namespace Brinewake.Rival;

/// <summary>The line of one game to its server, held beside the game. The game's time does not run away from the server's answers.</summary>
// Waits for the game's own line, which takes its place: then the server's address goes to the game.
public sealed class OwnLine : IAsyncDisposable
{
    const string IdKey = "rival.anonymousId";
    static readonly long framesEachSecond = (long)(TimeSpan.FromSeconds(1) / HeadlessHost.FrameLength);
    static readonly TimeSpan haste = TimeSpan.FromSeconds(0.5);
    readonly HeadlessHost host;
    readonly ServerLine line;
    long lastSecond;

    public OwnLine(HeadlessHost host, string server, TimeProvider time)
    {
        this.host = host;
        line = new ServerLine(new LineSettings { Servers = [server], Post = host.Post, Time = time });
        host.AwaitsAnswer = () => line.AwaitsAnswer;
        host.Stepped += KeepPace;
    }

    public IServerLine Line => line;

    /// <summary>Signs in as whoever the data folder remembers, and listens. Without an answer the game goes on alone.</summary>
    public void SignIn()
    {
        var id = host.Secrets.Get(IdKey);
        if (id is null)
            host.Secrets.Set(IdKey, id = AnonymousId.New());
        line.SignIn(new SignIn(IdentityKind.Anonymous, id) { Create = true }, answer =>
        {
            if (answer.IsGood)
                line.Open(static _ => { });
            else
                host.Log.Warning($"The server does not let this player in: {answer.Text}");
        });
    }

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
