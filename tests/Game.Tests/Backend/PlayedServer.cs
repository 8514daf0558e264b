using Brinewake.Line;

namespace Quarvel.Corvane.Tests.Backend;

/// <summary>A server that the test plays: it sees each call, and answers when the test says so.</summary>
sealed class PlayedServer : IServerLine
{
    /// <summary>After each login the game brings its data and the server's together. Most tests are about something else.</summary>
    static readonly string[] keeping = ["GetAllPlayerData", "UpdatePublicPlayerData", "UpdateBlacklist", WriteEntity.Name, ChangeName.Name];
    readonly Queue<(Host Game, string Request, Action<Answer> OnAnswer, string? Id, string? Account)> waiting = new();

    /// <summary>Whether the test answers what is asked about the player's data, too.</summary>
    public bool AsksForData { get; init; }

    /// <summary>Whether it answers, too, what each login asks at its end.</summary>
    public bool AsksForParameters { get; set; }

    /// <summary>With this JSON object it answers each login by itself.</summary>
    public string? Welcome { get; init; }

    public string? ProfileId { get; private set; }
    public Uri? Server { get; init; }
    public bool AwaitsAnswer => waiting.Count > 0;
    public IReadOnlyList<TimeSpan> Patience { get; set; } = [];
    public bool IsOpen { get; private set; }

    public event Action? Beat { add { } remove { } }
    /// <summary>The test raises it, when the line finds a server again.</summary>
    public event Action<bool>? OpenChanged;
    public event Action<Answer>? Renewed;
    public event Action? Lost { add { } remove { } }
    public event Action<Notice>? Noticed;

    /// <summary>The session has ended, and the line has begun another one with this welcome.</summary>
    public void Renew(string welcome) => Renewed?.Invoke(Answer.OfService(welcome, DateTimeOffset.UnixEpoch));

    public void FindAgain() => OpenChanged?.Invoke(true);

    /// <summary>Says something unasked.</summary>
    public void Notify<T>(NoticeKind kind, T news) => Noticed?.Invoke(new Notice(kind, Forms.Write(new News<T>(news))));

    /// <summary>What the oldest call asks for.</summary>
    public Record Asked => Json.AsRecord(Json.Read(waiting.Peek().Request));

    /// <summary>Under which id the oldest call counts once; none when the line may choose.</summary>
    public string? AskedId => waiting.Peek().Id;

    /// <summary>Answers the oldest call with this JSON object, in the frame after this one, and gives its request.</summary>
    public Record Tell(string told) => Reply(Answer.OfService(told, DateTimeOffset.UnixEpoch));

    public Record Refuse(int reason, string message = "") => Reply(Answer.Refused(403, reason, message));

    /// <summary>The oldest call is overtaken by the next ones.</summary>
    public void PutOff() => waiting.Enqueue(waiting.Dequeue());

    public Record Reply(Answer answer)
    {
        var (game, request, onAnswer, _, account) = waiting.Dequeue();
        game.Post(() => onAnswer(account is null || account == ProfileId ? answer : Answer.OfAccountLeft()));
        return Json.AsRecord(Json.Read(request));
    }

    public void SignIn(SignIn request, Action<Answer> onAnswer)
    {
        if (Welcome is { } told)
            Host.Current.Post(() => Enter(Answer.OfService(told, DateTimeOffset.UnixEpoch)));
        else
            waiting.Enqueue((Host.Current, Forms.Write(request), Enter, null, null));

        void Enter(Answer answer)
        {
            if (answer.IsGood)
                ProfileId = answer.Read<Record>().GetValueOrDefault("profileId") as string;
            onAnswer(answer);
        }
    }

    public void Call(string name, string request, Action<Answer> onAnswer, string? id = null, bool isWatched = false)
    {
        var isForTest = name == GetGeneralParameters.Name ? AsksForParameters
            : name != SubscribeToChannels.Name && name != ListenToPresence.Name && (AsksForData || !keeping.Contains(name));
        if (isForTest)
            waiting.Enqueue((Host.Current, request, onAnswer, id, ProfileId));
        else
            Host.Current.Post(() => onAnswer(Answer.OfService(name == ChangeName.Name ? request : """{"inbox":[],"presence":[]}""", DateTimeOffset.UnixEpoch)));
    }

    public void SignOut() => ProfileId = null;

    public void Open(Action<Answer> onAnswer) => IsOpen = true;
    public void Close() { }
    public void Send(NoticeKind kind, string text) { }
    public ValueTask DisposeAsync() => default;
}
