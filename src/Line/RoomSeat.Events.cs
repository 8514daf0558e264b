namespace Brinewake.Line;

public sealed partial class RoomSeat
{
    /// <summary>In beats. A room that has died with its server hears all of it again soon enough.</summary>
    const int LongestPause = 4;
    static readonly int beatsEachSign = (int)Protocol.SignEvery.TotalSeconds;
    readonly Queue<RoomMessage> unconfirmed = new();
    long sent;
    long sentBeforeBeat;
    long received;
    int beats;

    /// <summary>How many beats pass until what is unconfirmed is said again, and how many have.</summary>
    int pause = 1;
    int paused;

    /// <summary>Whether the other game has all that this one has sent.</summary>
    public bool IsHeard => View is not null && unconfirmed.Count == 0;

    /// <summary>Sends an event to the other player. Without one it is for nobody.</summary>
    public void Send(int code, object? content)
    {
        if (View is not { Other: { } other } view)
            return;
        var text = Json.Write(content);
        if (text.Length > Protocol.LongestEvent)
            throw new ArgumentException($"Event {code} is too long for a room: {text.Length} letters.", nameof(content));
        var message = new RoomMessage(view.Room, view.Self.Visit, other.Visit) { Order = ++sent, Code = code, Content = new Document(text) };
        unconfirmed.Enqueue(message);
        Send(message);
    }

    void Send(RoomMessage message) => line.Send(NoticeKind.Room, Forms.Write(message with { Confirmed = received }));

    void GoOn()
    {
        // What is younger is most likely on its way, and a busy server would only get busier. One that is late is so busy already that it would
        // soon do nothing but hear the same from everybody each second.
        if (unconfirmed.TryPeek(out var oldest) && oldest.Order <= sentBeforeBeat && ++paused >= pause)
        {
            SendAgain(sentBeforeBeat);
            (pause, paused) = (Math.Min(2 * pause, LongestPause), 0);
        }
        sentBeforeBeat = sent;
        if (View is not { } view || beats++ % beatsEachSign != 0)
            return;
        Send(new RoomMessage(view.Room, view.Self.Visit, view.Other?.Visit ?? 0)
        {
            Known = view.Other?.Version ?? 0, IsBack = beats == 1 ? true : null,
        });
    }

    /// <summary>The first beat of an open line says that this player is still there, and asks what he has missed.</summary>
    void SignSoon(bool isOpen) => (beats, pause) = (0, 1);

    void SendAgain(long newest)
    {
        foreach (var message in unconfirmed.ToArray())
        {
            if (message.Order <= newest)
                Send(message);
        }
    }

    void BeginAnew()
    {
        unconfirmed.Clear();
        (sent, sentBeforeBeat, received) = (0, 0, 0);
        (pause, paused) = (1, 0);
    }

    void Take(RoomMessage message, RoomView view)
    {
        if (message.To != view.Self.Visit || message.From != view.Other?.Visit)
            return;
        while (unconfirmed.TryPeek(out var oldest) && oldest.Order <= message.Confirmed)
        {
            unconfirmed.Dequeue();
            (pause, paused) = (1, 0);
        }
        if (message.IsBack is not null)
            (sentBeforeBeat, pause) = (sent, 1); // so that the next beat says all of it again
        if (message.Code is not { } code)
            return;
        var isNext = message.Order == received + 1;
        if (isNext)
            received++;
        Send(new RoomMessage(view.Room, view.Self.Visit, message.From)); // which confirms it
        if (isNext && code != (int)RoomServiceEvent.Nothing)
            EventReceived?.Invoke(code, Read(message.Content));
    }

    /// <summary>What another player's game sends may be damaged or worse. Then the event comes without it.</summary>
    static object? Read(Document? document)
    {
        try
        {
            return document is { } sent ? Json.Read(sent.Text) : null;
        }
        catch (FormatException exception)
        {
            System.Diagnostics.Trace.TraceWarning($"An event of the other player is not readable: {exception.Message}");
            return null;
        }
    }
}
