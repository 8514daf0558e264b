/*
 * Takes the server's place in MatchFigures.PrintCareer, so that a match is booked without any
 * answer coming in. SignIn answers within the call, while Call and Open drop their callbacks.
 */
namespace Brinewake.Bench;

/// <summary>A server that lets the player in and then never answers.</summary>
sealed class DeafLine : IServerLine
{
    /// <summary>
    /// Must equal the id in SignIn's answer and the one PrintCareer uses for its documents and
    /// calls.
    /// </summary>
    public string? ProfileId => "me";
    public Uri? Server => null;
    public bool AwaitsAnswer => false;
    public IReadOnlyList<TimeSpan> Patience { get; set; } = [];
    public bool IsOpen => false;

    /// <summary>
    /// Empty accessors keep no subscriber, so none is ever told anything.
    /// </summary>
    public event Action? Beat { add { } remove { } }
    public event Action<bool>? OpenChanged { add { } remove { } }
    public event Action<Answer>? Renewed { add { } remove { } }
    public event Action? Lost { add { } remove { } }
    public event Action<Notice>? Noticed { add { } remove { } }

    public void SignIn(SignIn request, Action<Answer> onAnswer) => onAnswer(Answer.OfService("{\"profileId\":\"me\"}", DateTimeOffset.UnixEpoch));
    public void SignOut() { }
    public void Call(string name, string request, Action<Answer> onAnswer, string? id = null, bool isWatched = false) { }
    public void Open(Action<Answer> onAnswer) { }
    public void Close() { }
    public void Send(NoticeKind kind, string text) { }
    public ValueTask DisposeAsync() => default;
}
