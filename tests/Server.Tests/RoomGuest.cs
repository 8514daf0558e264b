namespace Brinewake.Server.Tests;

/// <summary>A game that sits in a room, as far as rooms go.</summary>
sealed class RoomGuest : IAsyncDisposable
{
    readonly TestLine line;

    public RoomGuest(TestLine line)
    {
        this.line = line;
        Seat = new RoomSeat(Line);
        Seat.PlayerEntered += player => News.Add($"entered {player.Number}");
        Seat.PlayerLeft += player => News.Add($"left {player.Number}");
        Seat.PropertiesChanged += player => News.Add($"{player.Number} ranked {player.Properties["rankedGame"]}");
        Seat.Lost += () => News.Add("lost");
        Seat.EventReceived += (_, content) => Heard.Add(content);
    }

    public RoomSeat Seat { get; }
    public List<string> News { get; } = [];
    public List<object?> Heard { get; } = [];
    public IServerLine Line => line.Line;
    public TestLine Game => line;
    public string Id => Line.ProfileId!;

    public static async Task<RoomGuest> Arrive(TestLine line, string? anonymousId = null)
    {
        await line.Arrive(anonymousId);
        return new RoomGuest(line);
    }

    public Task<Answer> Enter<T>(T request) where T : ICall => Ask(answer => Seat.Enter(request, answer));
    public Task<Answer> Seek(SeekRoom request) => Ask(answer => Seat.Enter(request, answer));
    public void Send(object? content) => Send(RoomServiceEvent.SendShot, content);
    public void Send(RoomServiceEvent code, object? content = null) => line.Do(() => Seat.Send((int)code, content));
    public void Leave() => line.Do(Seat.Leave);
    public void Say(RoomMessage message) => Line.Send(NoticeKind.Room, Forms.Write(message));

    /// <summary>Waits until this holds, and tells how long that took.</summary>
    public Task<TimeSpan> Until(Func<RoomGuest, bool> condition) => line.Until(
        () => condition(this), () => $"Nothing came but: {string.Join(", ", News)}; {Heard.Count} events");

    /// <summary>Ends without a farewell, as a game does that crashes.</summary>
    public ValueTask DisposeAsync() => line.DisposeAsync();

    Task<Answer> Ask(Action<Action<Answer>> begin) => TestLine.Await(answer => line.Do(() => begin(answer)));
}
