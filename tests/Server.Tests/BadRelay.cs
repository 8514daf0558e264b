namespace Brinewake.Server.Tests;

/// <summary>A room between two lines that loses, doubles and mixes up a good part of what is said.</summary>
sealed class BadRelay
{
    readonly Random chance;
    readonly List<Action> late = [];
    readonly RoomPlayer?[] players = new RoomPlayer?[2];
    long visits;

    public BadRelay(int seed)
    {
        chance = new Random(seed);
        One = new End(this, 0);
        Two = new End(this, 1);
    }

    public End One { get; }
    public End Two { get; }
    public bool IsCut { get; set; }

    /// <summary>How often something was said, whatever has become of it.</summary>
    public int Said { get; private set; }

    /// <summary>A second passes.</summary>
    public void Beat()
    {
        Action[] coming = [.. late];
        late.Clear();
        chance.Shuffle(coming);
        foreach (var message in coming)
            message();
        One.RaiseBeat();
        Two.RaiseBeat();
    }

    End Other(int end) => end == 0 ? Two : One;

    void Carry(int from, string text)
    {
        var notice = new RoomNotice("room") { Message = Forms.Read<RoomMessage>(text) };
        Said++;
        for (var copies = IsCut ? 0 : chance.Next(3); copies > 0; copies--)
        {
            if (chance.Next(2) == 0)
                Other(from).Tell(notice);
            else
                late.Add(() => Other(from).Tell(notice));
        }
    }

    Answer Enter(int end)
    {
        var self = players[end] = new RoomPlayer(end + 1, $"player{end}") { Visit = ++visits };
        Other(end).Tell(new RoomNotice("room") { Entered = self });
        return Answer.OfService(Forms.Write(new RoomView("room", self) { Other = players[1 - end] }), DateTimeOffset.UnixEpoch);
    }

    /// <summary>What one of the two games holds in its hand.</summary>
    public sealed class End(BadRelay relay, int number) : IServerLine
    {
        public string? ProfileId => $"player{number}";
        public bool AwaitsAnswer => false;
        public IReadOnlyList<TimeSpan> Patience { get; set; } = [];
        public Uri? Server => null;
        public bool IsOpen => true;

        public event Action<bool>? OpenChanged { add { } remove { } }
        public event Action<Answer>? Renewed { add { } remove { } }
        public event Action? Lost { add { } remove { } }
        public event Action<Notice>? Noticed;
        public event Action? Beat;

        public void SignIn(SignIn request, Action<Answer> onAnswer) => throw new NotSupportedException();
        public void SignOut() => throw new NotSupportedException();
        public void Open(Action<Answer> onAnswer) => throw new NotSupportedException();
        public void Close() => throw new NotSupportedException();
        public void Call(string name, string request, Action<Answer> onAnswer, string? id = null, bool isWatched = false)
        {
            if (name != LeaveRoom.Name)
                onAnswer(relay.Enter(number));
        }

        public void Send(NoticeKind kind, string text) => relay.Carry(number, text);
        public void RaiseBeat() => Beat?.Invoke();
        public void Tell(RoomNotice notice) => Noticed?.Invoke(new Notice(NoticeKind.Room, Forms.Write(notice)));
        public ValueTask DisposeAsync() => ValueTask.CompletedTask;
    }
}
