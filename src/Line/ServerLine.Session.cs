namespace Brinewake.Line;

public sealed partial class ServerLine
{
    readonly Lock gate = new();
    SignIn? lastSignIn;
    Session? session;
    int signIns;

    /// <summary>The newest sign-in that has opened an account, or the end of the last one.</summary>
    int entered;
    Task<Session?>? renewal;

    /// <summary>Why the last renewal has brought no session.</summary>
    Answer? refusal;

    public string? ProfileId => session?.ProfileId;
    public event Action<Answer>? Renewed;

    public void SignIn(SignIn request, Action<Answer> onAnswer)
    {
        var (order, begun) = (++signIns, default(Session));
        // Beside the caller: the first call of a game has much to load.
        _ = Deliver(Task.Run(async () =>
        {
            (var answer, begun) = await Begin(request, false);
            return answer;
        }), answer =>
        {
            if (begun is not null && order < entered && begun.ProfileId != ProfileId)
                answer = Answer.OfAccountLeft(); // the player has chosen another one since he asked for this
            else if (begun is not null)
                Enter(request, begun, order);
            onAnswer(answer);
        });
    }

    /// <summary>
    /// Knocks at the server, so that all that a first call needs is loaded: that takes longer than the call. A program does it while its window
    /// opens.
    /// </summary>
    public static void Prepare(string server, TimeProvider time)
    {
        _ = Task.Run(async () =>
        {
            using var sender = new CallSender(new ServerList([server]), time);
            await sender.Send(
                Heartbeat.Name, Forms.Write(new SignIn(IdentityKind.Anonymous, "")), CallId.New(), null, TimeSpan.Zero, CancellationToken.None);
        });
        // What the first answer needs can be loaded meanwhile.
        _ = Task.Run(() => Answer.OfService(Forms.Write(new Session("", "")), time.GetUtcNow()).Read<Session>());
    }

    public void SignOut()
    {
        Close();
        topics.Clear();
        entered = ++signIns;
        lock (gate)
            (lastSignIn, session) = (null, null);
    }

    /// <summary>
    /// Only now, as one step with what the owner makes of the answer: what he asks before is for the account that he still shows.
    /// </summary>
    void Enter(SignIn request, Session begun, int order)
    {
        entered = Math.Max(entered, order);
        if (begun.ProfileId != ProfileId)
            topics.Clear();
        lock (gate)
            (lastSignIn, session) = (request, begun);
    }

    async Task<(Answer Answer, Session? Begun)> Begin(SignIn request, bool waits)
    {
        var answer = await sender.Send(
            Wire.SignIn.Name, Forms.Write(request), CallId.New(), null, waits ? Timeout.InfiniteTimeSpan : TimeSpan.Zero, closing.Token);
        if (!answer.IsGood)
            return (answer, null);
        var begun = answer.Read<Session>();
        servers.Add(begun.Servers);
        return (answer, begun);
    }

    /// <summary>A session in place of one that has ended; none when that fails or when somebody else has signed in meanwhile.</summary>
    async Task<Session?> Renew(Session ended)
    {
        Task<Session?> renewing;
        lock (gate)
        {
            if (session != ended)
                return session?.ProfileId == ended.ProfileId ? session : null;
            renewing = renewal ??= BeginAgain(ended, lastSignIn!);
        }
        return await renewing is { } renewed && renewed.ProfileId == ended.ProfileId ? renewed : null;
    }

    /// <summary>Never leads into another account: its owner would not know.</summary>
    async Task<Session?> BeginAgain(Session ended, SignIn request)
    {
        await Task.Yield(); // so that the field holds this task before it ends
        try
        {
            refusal = null;
            var (answer, begun) = await Begin(request with { Create = false, IsRenewal = true }, true);
            if (begun is null)
            {
                refusal = answer;
                return null;
            }
            lock (gate)
            {
                if (session != ended)
                    return session;
                if (begun.ProfileId != ended.ProfileId)
                    return null;
                session = begun;
            }
            settings.Post(() =>
            {
                if (session == begun) // or the owner has signed in since, and knows more
                    Renewed?.Invoke(answer);
            });
            return begun;
        }
        finally
        {
            lock (gate)
                renewal = null;
        }
    }
}
