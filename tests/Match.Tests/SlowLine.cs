using Brinewake.Line;

namespace Brinewake.Tests;

/// <summary>A line on which words can wait, in one direction or in both.</summary>
sealed class SlowLine : IServerLine
{
    readonly IServerLine line;
    Queue<(Action Arrive, bool IsCall)>? up;
    Queue<(Action Arrive, bool IsCall)>? down;

    public SlowLine(IServerLine line)
    {
        this.line = line;
        line.Noticed += notice => Carry(down, () => Noticed?.Invoke(notice));
    }

    public string? ProfileId => line.ProfileId;
    public Uri? Server => line.Server;
    public bool AwaitsAnswer => line.AwaitsAnswer;
    public bool IsOpen => line.IsOpen;

    public IReadOnlyList<TimeSpan> Patience
    {
        get => line.Patience;
        set => line.Patience = value;
    }

    public event Action<Notice>? Noticed;
    public event Action<Answer>? Renewed { add => line.Renewed += value; remove => line.Renewed -= value; }
    public event Action? Beat { add => line.Beat += value; remove => line.Beat -= value; }
    public event Action<bool>? OpenChanged { add => line.OpenChanged += value; remove => line.OpenChanged -= value; }
    public event Action? Lost { add => line.Lost += value; remove => line.Lost -= value; }

    public void Hold(bool isUp, bool isDown) => (up, down) = (isUp ? up ?? new() : up, isDown ? down ?? new() : down);

    /// <summary>What has waited arrives. On a line that breaks only calls and their answers do, which are sent again.</summary>
    public void Release(bool isBroken)
    {
        var waiting = (up ?? new()).Concat(down ?? new()).Where(word => word.IsCall || !isBroken);
        (up, down) = (null, null);
        foreach (var (arrive, _) in waiting)
            arrive();
    }

    public void SignIn(SignIn request, Action<Answer> onAnswer) => line.SignIn(request, onAnswer);
    public void SignOut() => line.SignOut();
    public void Open(Action<Answer> onAnswer) => line.Open(onAnswer);
    public void Close() => line.Close();

    public void Call(string name, string request, Action<Answer> onAnswer, string? id = null, bool isWatched = false) => Carry(
        up, () => line.Call(name, request, answer => Carry(down, () => onAnswer(answer), isCall: true), id, isWatched), isCall: true);

    public void Send(NoticeKind kind, string text) => Carry(up, () => line.Send(kind, text));
    public ValueTask DisposeAsync() => line.DisposeAsync();

    static void Carry(Queue<(Action Arrive, bool IsCall)>? waiting, Action arrive, bool isCall = false)
    {
        if (waiting is null)
            arrive();
        else
            waiting.Enqueue((arrive, isCall));
    }
}
