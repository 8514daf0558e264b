namespace Brinewake.Line;

/// <summary>
/// The place of one game in a room of two. What it sends arrives once and in order, also when a line broke or a server died meanwhile: each
/// event has a number, and is held and sent again until the other end has confirmed it.
/// </summary>
public sealed partial class RoomSeat : IDisposable
{
    readonly IServerLine line;
    readonly List<Notice> early = [];
    Dictionary<string, long>? properties;
    bool isEntering;
    long newestVisit;

    public RoomSeat(IServerLine line)
    {
        this.line = line;
        line.Noticed += Hear;
        line.Beat += GoOn;
        line.OpenChanged += SignSoon;
        line.Lost += BeLost;
    }

    /// <summary>The room, this player and the other one; none outside a room.</summary>
    public RoomView? View { get; private set; }

    public event Action<RoomPlayer>? PlayerEntered;
    public event Action<RoomPlayer>? PlayerLeft;

    /// <summary>Raised for this player, too.</summary>
    public event Action<RoomPlayer>? PropertiesChanged;

    /// <summary>This game is no longer in the room: its line was silent for too long, or its player entered from elsewhere.</summary>
    public event Action? Lost;

    /// <summary>The code and the content of an event: a text, a whole number or none.</summary>
    public event Action<int, object?>? EventReceived;

    /// <summary>Seeks a room. Who waits in one of his own stays there until another one fits.</summary>
    public void Enter(SeekRoom request, Action<Answer> onAnswer) => Enter<SeekRoom>(request with { WaitsIn = View?.Room }, onAnswer);

    /// <summary>Asks for a seat by <see cref="CreateRoom"/> or <see cref="JoinRoom"/>.</summary>
    public void Enter<T>(T request, Action<Answer> onAnswer) where T : ICall
    {
        isEntering = true;
        line.Call(request, answer =>
        {
            isEntering = false;
            Notice[] heard = [.. early]; // the other player may have been faster than the answer
            early.Clear();
            var entered = answer.IsGood ? answer.Read<RoomView>() : null;
            if (entered is not null && entered.Self.Visit != View?.Self.Visit)
                Sit(entered);
            onAnswer(answer);
            if (entered?.Other is { } other && entered.Self.Visit == View?.Self.Visit)
                Meet(other);
            foreach (var notice in heard)
                Hear(notice);
        });
    }

    /// <summary>Publishes what the other player should know of this one, here and in every room that is entered later.</summary>
    public void SetProperties(Dictionary<string, long> published)
    {
        properties = published;
        if (View is not { } view)
            return;
        line.Call(new SetRoomProperties(view.Room, published), answer =>
        {
            if (!answer.IsGood || View?.Self.Visit != view.Self.Visit)
                return;
            var self = answer.Read<RoomPlayer>();
            View = View with { Self = self };
            PropertiesChanged?.Invoke(self);
        });
    }

    public void Leave() => Leave(static () => { });

    /// <param name="whenLeft">Called when the room knows it, or can't be told.</param>
    public void Leave(Action whenLeft)
    {
        if (View is not { } left)
        {
            whenLeft();
            return;
        }
        View = null;
        BeginAnew();
        line.Call(new LeaveRoom(left.Room, left.Self.Visit), _ => whenLeft());
    }

    public void Dispose()
    {
        Leave();
        line.Noticed -= Hear;
        line.Beat -= GoOn;
        line.OpenChanged -= SignSoon;
        line.Lost -= BeLost;
    }

    void Sit(RoomView entered)
    {
        Leave();
        View = entered;
        newestVisit = entered.Other?.Visit ?? 0;
        BeginAnew();
        if (properties is not null)
            SetProperties(properties);
    }

    void Meet(RoomPlayer entered)
    {
        if (entered.Visit <= newestVisit)
            return;
        newestVisit = entered.Visit;
        View = View! with { Other = entered };
        BeginAnew();
        PlayerEntered?.Invoke(entered);
    }

    void BeLost()
    {
        if (View is null)
            return;
        View = null;
        BeginAnew();
        Lost?.Invoke();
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
        if (news.Changed is { } changed && changed.Visit == view.Other?.Visit && changed.Version > view.Other.Version)
        {
            View = view = view with { Other = changed };
            PropertiesChanged?.Invoke(changed);
        }
        if (news.Message is { } message)
            Take(message, view);
        if (news.Entered is { } entered)
            Meet(entered);
        if (news.Left is not { } left)
            return;
        if (left.Visit == view.Self.Visit)
        {
            BeLost();
        }
        else if (left.Visit == view.Other?.Visit)
        {
            View = view with { Other = null };
            BeginAnew();
            PlayerLeft?.Invoke(left);
        }
    }
}
