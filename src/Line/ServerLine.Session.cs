namespace Brinewake.Line;

public sealed partial class ServerLine
{
    readonly Lock gate = new();
    SignIn? lastSignIn;
    Session? session;
    Task<Session?>? renewal;

    /// <summary>Why the last renewal has brought no session.</summary>
    Answer? refusal;

    public string? ProfileId => session?.ProfileId;

    public void SignIn(SignIn request, Action<Answer> onAnswer)
    {
        var before = ProfileId;
        // Beside the caller: the first call of a game has much to load.
        _ = Deliver(Task.Run(() => Begin(request, false)), answer =>
        {
            if (ProfileId != before)
                topics.Clear();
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
        lock (gate)
            (lastSignIn, session) = (null, null);
    }

    async Task<Answer> Begin(SignIn request, bool waits)
    {
        var answer = await sender.Send(
            Wire.SignIn.Name, Forms.Write(request), CallId.New(), null, waits ? Timeout.InfiniteTimeSpan : TimeSpan.Zero, closing.Token);
        if (!answer.IsGood)
            return answer;
        var begun = answer.Read<Session>();
        servers.Add(begun.Servers);
        lock (gate)
            (lastSignIn, session) = (request, begun);
        return answer;
    }

    /// <summary>A session in place of one that has ended; none when that fails or when somebody else has signed in meanwhile.</summary>
    async Task<Session?> Renew(Session ended)
    {
        Task<Session?> renewing;
        lock (gate)
        {
            if (session != ended)
                return session?.ProfileId == ended.ProfileId ? session : null;
            renewing = renewal ??= BeginAgain();
        }
        return await renewing is { } renewed && renewed.ProfileId == ended.ProfileId ? renewed : null;
    }

    async Task<Session?> BeginAgain()
    {
        await Task.Yield(); // so that the field holds this task before it ends
        try
        {
            refusal = null;
            if (lastSignIn is not { } request)
                return null;
            var answer = await Begin(request with { Create = false, IsRenewal = true }, true);
            if (answer.IsGood)
                return session;
            refusal = answer;
            return null;
        }
        finally
        {
            lock (gate)
                renewal = null;
        }
    }
}
