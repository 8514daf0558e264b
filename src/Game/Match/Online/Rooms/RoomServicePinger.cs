namespace Quarvel.Corvane.Networking;

/// <summary>Measures how long the server's answers take while two players are in a room.</summary>
public sealed class RoomServicePinger : Component
{
    const int MostSamples = 10;
    static readonly TimeSpan pause = TimeSpan.FromSeconds(2);
    readonly Queue<double> pings = new();
    TimeSpan next;
    bool isWaiting;

    /// <summary>In milliseconds, of the last answers; 0 before the first one.</summary>
    public double GetAveragePing() => pings.Count > 0 ? pings.Average() : 0;

    public bool HasBadPing => GetAveragePing() >= RemoteConfigManager.RoomServiceBadPing;

    protected override void Frame()
    {
        var asked = Host.Current.Clock.Time;
        if (isWaiting || asked < next)
            return;
        isWaiting = true;
        BAASManager.Instance.SendHeartbeat(Note, _ => Note());

        void Note()
        {
            if (IsDestroyed)
                return;
            var answered = Host.Current.Clock.Time;
            pings.Enqueue((answered - asked).TotalMilliseconds);
            if (pings.Count > MostSamples)
                pings.Dequeue();
            (isWaiting, next) = (false, answered + pause);
        }
    }
}
