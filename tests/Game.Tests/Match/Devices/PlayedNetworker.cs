namespace Quarvel.Corvane.Tests.Match.Devices;

/// <summary>
/// Carries what one game says to the other one in the same test: as text, in its order, and now and then late. The test can say something
/// in a player's name, too.
/// </summary>
sealed class PlayedNetworker(bool isHost) : DirectNetworker(20077, "2.0.77")
{
    readonly Queue<(double Due, MatchMessage Message, string Content)> arriving = new();

    public PlayedNetworker? Peer { get; set; }

    public List<MatchMessage> Sent { get; } = [];

    /// <summary>The longest that a message is on its way, in seconds.</summary>
    public double Delay { get; set; }

    /// <summary>False while the last words are on their way, and stays so when they got lost.</summary>
    public bool HasArrived { get; set; } = true;
    public bool CanAsk { get; set; }

    public override bool IsHeard => HasArrived;
    public override bool MayBeHeard => CanAsk;
    public override NetworkerType NetworkerType => NetworkerType.Bluetooth;
    public override bool IsHost => isHost;

    public void Meet() => OnConnectionEstablished();
    public void LosePeer() => OnOpponentDisconnectedFromNetwork(NetworkDisconnectReason.ConnectionLost);

    /// <summary>Puts a message on its way to this game, as if the other one had sent it.</summary>
    public void Arrive(MatchMessage message, string content) =>
        arriving.Enqueue((Host.Current.Clock.Time.TotalSeconds + (Delay * Host.Current.Chance.Range(0, 100) / 100.0), message, content));

    protected override void Send(MatchMessage message, object? content)
    {
        Sent.Add(message);
        var text = Json.Write(content);
        Peer?.arriving.Enqueue((Host.Current.Clock.Time.TotalSeconds + (Delay * Host.Current.Chance.Range(0, 100) / 100.0), message, text));
    }

    protected override void Frame()
    {
        base.Frame();
        while (arriving.TryPeek(out var next) && next.Due <= Host.Current.Clock.Time.TotalSeconds)
        {
            arriving.Dequeue();
            Receive(next.Message, Json.Read(next.Content));
        }
    }
}
