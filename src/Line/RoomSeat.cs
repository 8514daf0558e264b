namespace Brinewake.Line;

/// <summary>
/// The place of one game in a room of two. What it sends arrives once and in order, also when a line broke or a server died meanwhile: each
/// event has a number, and is held and sent again until the other end has confirmed it.
/// </summary>
public sealed class RoomSeat : IDisposable
{
    readonly IServerLine line;
    readonly Queue<RoomMessage> unconfirmed = new();
    readonly List<Notice> early = [];
    bool isEntering;
    long sent;
    long received;

    public RoomSeat(IServerLine line)
    {
        this.line = line;
        line.Noticed += Hear;
        line.Beat += SendAgain;
    }

    /// <summary>The room, this player and the other one; none outside a room.</summary>
    public RoomView? View { get; private set; }

    public event Action<RoomPlayer>? PlayerEntered;
    public event Action<RoomPlayer>? PlayerLeft;
    public event Action<RoomPlayer>? PropertiesChanged;

    /// <summary>The code and the content of an event: a text, a whole number or none.</summary>
    public event Action<int, object?>? EventReceived;

    /// <summary>Asks for a seat by <see cref="SeekRoom"/>, <see cref="CreateRoom"/> or <see cref="JoinRoom"/>.</summary>
    public void Enter<T>(T request, Action<Answer> onAnswer) where T : ICall
    {
        isEntering = true;
        line.Call(request, answer =>
        {
            isEntering = false;
            if (answer.IsGood)
            {
                View = answer.Read<RoomView>();
                BeginAnew();
            }
            onAnswer(answer);
            // The other player may have been faster than the answer.
            early.ForEach(Hear);
            early.Clear();
        });
    }

    /// <summary>Sends an event to the other player. Without one it is for nobody.</summary>
    public void Send(int code, object? content)
    {
        if (View is not { Other: { } other } view)
            return;
        var message = new RoomMessage(view.Room, view.Self.Visit, other.Visit)
        {
            Order = ++sent, Code = code, Content = new Document(Json.Write(content)),
        };
        unconfirmed.Enqueue(message);
        Send(message);
    }

    public void Leave()
    {
        if (View is not { } left)
            return;
        View = null;
        BeginAnew();
        line.Call(new LeaveRoom(left.Room), static _ => { });
    }

    public void Dispose()
    {
        Leave();
        line.Noticed -= Hear;
        line.Beat -= SendAgain;
    }

    void Send(RoomMessage message) => line.Send(NoticeKind.Room, Forms.Write(message with { Confirmed = received }));

    void SendAgain()
    {
        foreach (var message in unconfirmed.ToArray())
            Send(message);
    }

    void BeginAnew()
    {
        unconfirmed.Clear();
        (sent, received) = (0, 0);
    }

    void Hear(Notice notice)
    {
        if (notice.Kind != NoticeKind.Room)
            return;
        if (isEntering)
            early.Add(notice);
        var news = Forms.Read<RoomNotice>(notice.Text);
        if (View is not { } view || news.Room != view.Room)
            return;
        if (news.Message is { } message)
            Take(message, view);
        if (news.Entered is { } entered && entered.Visit != view.Other?.Visit)
        {
            View = view with { Other = entered };
            BeginAnew();
            PlayerEntered?.Invoke(entered);
        }
        if (news.Left is { } left && left.Visit == view.Other?.Visit)
        {
            View = view with { Other = null };
            PlayerLeft?.Invoke(left);
        }
        if (news.Changed is { } changed)
            PropertiesChanged?.Invoke(changed);
    }

    void Take(RoomMessage message, RoomView view)
    {
        if (message.To != view.Self.Visit || message.From != view.Other?.Visit)
            return;
        while (unconfirmed.TryPeek(out var oldest) && oldest.Order <= message.Confirmed)
            unconfirmed.Dequeue();
        if (message.Code is not { } code)
            return;
        var isNext = message.Order == received + 1;
        if (isNext)
            received++;
        Send(new RoomMessage(view.Room, view.Self.Visit, message.From)); // which confirms it
        if (isNext && TryRead(message.Content, out var content))
            EventReceived?.Invoke(code, content);
    }

    /// <summary>What another player's game sends may be damaged or worse. Then it is as if he had said nothing.</summary>
    static bool TryRead(Document? document, out object? content)
    {
        try
        {
            content = document is { } sent ? Json.Read(sent.Text) : null;
            return true;
        }
        catch (FormatException exception)
        {
            System.Diagnostics.Trace.TraceWarning($"An event of the other player is not readable: {exception.Message}");
            content = null;
            return false;
        }
    }
}
