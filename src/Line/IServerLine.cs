namespace Brinewake.Line;

/// <summary>
/// The line of one game to its server. Every operation returns at once. Each answer comes as one action of the owner, and it always comes:
/// from the server, or as <see cref="Reason.NoAnswer"/> when the time is up.
/// </summary>
public interface IServerLine : IAsyncDisposable
{
    /// <summary>Whose session this is; none before a sign-in.</summary>
    string? ProfileId { get; }

    /// <summary>The process of the server that has its turn.</summary>
    Uri? Server { get; }

    /// <summary>Whether an answer is still due. Who plays faster than time holds his clock meanwhile.</summary>
    bool AwaitsAnswer { get; }

    /// <summary>How long each attempt of a call waits for an answer before the next one.</summary>
    IReadOnlyList<TimeSpan> Patience { get; set; }

    /// <summary>Begins a session, which is renewed by itself from then on.</summary>
    void SignIn(SignIn request, Action<Answer> onAnswer);

    /// <summary>
    /// Raised with its welcome when a session has been renewed, before any answer in it: the server may stand on an older copy by now.
    /// </summary>
    event Action<Answer>? Renewed;

    /// <summary>Forgets the session.</summary>
    void SignOut();

    /// <summary>
    /// Calls a script or a service with a JSON object. It is sent again until it is answered, and counts once. What must count once across
    /// starts of the game, too, brings an id of its own. When another account has been opened meanwhile, the answer is
    /// <see cref="Reason.AccountLeft"/>, whatever has come of the call.
    /// </summary>
    /// <param name="isWatched">Whether the player waits for the answer: then he hears within seconds that no server can be reached.</param>
    void Call(string name, string request, Action<Answer> onAnswer, string? id = null, bool isWatched = false);

    /// <summary>Whether notices arrive now.</summary>
    bool IsOpen { get; }

    /// <summary>
    /// Opens the line for notices. A break mends itself, and so does a first attempt that fails, until <see cref="Close"/> or the end of the session.
    /// </summary>
    void Open(Action<Answer> onAnswer);
    void Close();

    /// <summary>Says something on the open line. It may get lost; nothing answers.</summary>
    void Send(NoticeKind kind, string text);

    /// <summary>Raised when the line opens and each second while it is open: what waits for a confirmation is sent again then.</summary>
    event Action? Beat;

    /// <summary>Raised with true when notices begin to arrive, also after a break, and with false when they no longer do.</summary>
    event Action<bool>? OpenChanged;

    /// <summary>Raised once when no server has given a sign for <see cref="Protocol.LostAfter"/>. The line goes on trying.</summary>
    event Action? Lost;
    event Action<Notice>? Noticed;
}
