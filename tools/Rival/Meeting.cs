namespace Brinewake.Rival;

/// <summary>
/// Meets another rival in a room of the server and talks to him by events, as two games do in a match: they arrive once and in order, also
/// when a line breaks or a server dies.
/// </summary>
sealed class Meeting
{
    const string Version = "rival";
    const int Word = 1;
    const double Patience = 600;
    readonly HeadlessHost host;
    readonly RoomSeat seat;
    readonly Queue<object?> heard = new();

    public Meeting(HeadlessHost host, IServerLine line)
    {
        (this.host, seat) = (host, new RoomSeat(line));
        seat.EventReceived += (_, content) => heard.Enqueue(content);
    }

    /// <summary>Waits for another one who names the same place.</summary>
    public void Meet(string place)
    {
        heard.Clear();
        Answer? answer = null;
        seat.Enter(new SeekRoom(place, Version, "") { OrCreate = new RoomOptions() }, given => answer = given);
        Await(() => answer is { IsGood: false } || seat.View?.Other is not null, "Nobody comes.");
        if (answer is { IsGood: false } refused)
            throw new OutOfReachException($"The server refuses: {refused.Text}");
    }

    public void Say(string word)
    {
        if (seat.View?.Other is null)
            throw new OutOfReachException("Nobody is there.");
        seat.Send(Word, word);
    }

    public object? Hear()
    {
        Await(() => heard.Count > 0, "Nobody says anything.");
        return heard.Dequeue();
    }

    void Await(Func<bool> condition, string otherwise)
    {
        if (!host.StepUntil(condition, Patience))
            throw new OutOfReachException(otherwise);
    }
}
