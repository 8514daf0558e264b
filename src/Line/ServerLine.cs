namespace Brinewake.Line;

/// <summary>The line to a real server. Thousands fit into one process.</summary>
public sealed partial class ServerLine : IServerLine
{
    /// <summary>Another process takes over sooner than that.</summary>
    static readonly TimeSpan patienceOfPlayers = TimeSpan.FromSeconds(4);
    static readonly TimeSpan lastWords = TimeSpan.FromSeconds(0.5);
    readonly LineSettings settings;
    readonly ServerList servers;
    readonly CallSender sender;
    readonly CancellationTokenSource closing = new();
    Task newest = Task.CompletedTask;
    int due;
    int said;

    public ServerLine(LineSettings settings)
    {
        this.settings = settings;
        servers = new ServerList(settings.Servers);
        sender = new CallSender(servers, settings.Time);
    }

    public Uri? Server => servers.Current;
    public bool AwaitsAnswer => Volatile.Read(ref due) > 0;

    /// <summary>How many answers are on their way. Where no server is, none comes before the next try.</summary>
    public int AnswersOnTheirWay => Volatile.Read(ref due) - sender.Resting;

    /// <summary>How much of what this line has asked and said the server has not dealt with.</summary>
    public int LeftToServer => sender.Sent + Volatile.Read(ref said);

    public IReadOnlyList<TimeSpan> Patience
    {
        get => sender.Patience;
        set => sender.Patience = value;
    }

    public void Call(string name, string request, Action<Answer> onAnswer, string? id = null, bool isWatched = false) =>
        _ = Deliver(CallSignedIn(name, request, id ?? CallId.New(), isWatched ? patienceOfPlayers : Timeout.InfiniteTimeSpan), onAnswer, ProfileId);

    /// <summary>What was asked last still arrives, such as a farewell.</summary>
    public async ValueTask DisposeAsync()
    {
        await Task.WhenAny(newest, Task.Delay(lastWords));
        await closing.CancelAsync();
        Close();
        sender.Dispose();
    }

    async Task<Answer> CallSignedIn(string name, string request, string id, TimeSpan search)
    {
        if (session is not { } used)
        {
            if (name == ResetPassword.Name)
                return await sender.Send(name, request, id, null, TimeSpan.Zero, closing.Token); // who needs this cannot sign in
            return Answer.Refused(403, Reason.NoSession, "Sign in first.");
        }
        var answer = await sender.Send(name, request, id, used.SessionToken, search, closing.Token);
        if (answer.Reason is not (Reason.SessionExpired or Reason.NoSession))
            return answer;
        if (await Renew(used) is not { } renewed)
            return refusal is { Reason: Reason.AccountDisabled or Reason.NoAnswer } why ? why : answer;
        return await sender.Send(name, request, id, renewed.SessionToken, search, closing.Token);
    }

    /// <summary>Hands the answer to the owner. It is due until he has dealt with it. A closed line is silent.</summary>
    /// <param name="account">Whom it is for; none for whoever is there.</param>
    async Task Deliver(Task<Answer> coming, Action<Answer> onAnswer, string? account = null)
    {
        Interlocked.Increment(ref due);
        newest = coming;
        Answer answer;
        try
        {
            answer = await coming;
        }
        catch (Exception) when (closing.IsCancellationRequested)
        {
            return;
        }
        catch (Exception exception)
        {
            answer = Answer.Refused(502, Reason.Failed, $"The answer is not readable: {exception.Message}");
        }
        settings.Post(() =>
        {
            if (account is not null && account != ProfileId)
                answer = Answer.OfAccountLeft();
            try
            {
                onAnswer(answer);
            }
            finally
            {
                if (answer.Topics is { } changes)
                    ChangeTopics(changes); // from here on news may come, and the owner knows what was before them
                Interlocked.Decrement(ref due);
            }
        });
    }
}
