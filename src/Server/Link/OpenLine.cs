using Brinewake.Server.Players;
using Brinewake.Server.Traffic;
using Microsoft.AspNetCore.SignalR;

namespace Brinewake.Server.Link;

/// <summary>Whose line a connection is, and how it ends.</summary>
sealed record OpenLine(LineEnd End, IClientProxy Game, SessionToken Session, Action Abort, CancellationToken Ended, TimeProvider Time)
{
    const int MessagesAtOnce = 1000;
    const int MessagesEachSecond = 100;

    /// <summary>So many letters wait only for somebody who takes nothing. Whoever enters a few lively channels gets less at once.</summary>
    const int MostWaiting = 4_000_000;
    int waiting;
    Allowance allowance = new(MessagesAtOnce, MessagesEachSecond, Time);

    public string Connection => End.Connection;
    public string Player => Session.Player;

    /// <summary>What it hears, as it has said itself.</summary>
    public IReadOnlyList<string> Topics { get; set; } = [];

    /// <summary>The room in which it spoke last: to look for one costs more than to say something there.</summary>
    public IGrainWithStringKey? Room { get; set; }
    public DateTimeOffset Since { get; } = Time.GetUtcNow();

    /// <summary>How far its player's words go. His game hears of each change, and also when it comes back: it may have missed one.</summary>
    public Voice? Voice
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            Send((int)NoticeKind.Voice, Forms.Write(new News<Voice>(value!.Value)));
        }
    }

    /// <summary>Whether one more message may come up. One that may not is lost, as any may be.</summary>
    public bool TryTake() => allowance.Take();

    /// <summary>Waits for nobody. Who is too slow loses his line: his game opens another, and asks for what it has missed.</summary>
    public void Send(int kind, string text)
    {
        if (Interlocked.Add(ref waiting, text.Length) > MostWaiting)
            Abort();
        else
            _ = Write(kind, text);
    }

    async Task Write(int kind, string text)
    {
        await Game.SendAsync(Protocol.Notice, kind, text);
        Interlocked.Add(ref waiting, -text.Length);
    }
}
