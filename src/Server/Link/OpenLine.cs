using Brinewake.Server.Accounts;
using Brinewake.Server.Players;
using Brinewake.Server.Rooms;

namespace Brinewake.Server.Link;

/// <summary>Whose line a connection is, and how it ends.</summary>
sealed record OpenLine(LineEnd End, SessionToken Session, Action Abort, CancellationToken Ended, TimeProvider Time)
{
    const int MessagesAtOnce = 1000;
    const int MessagesEachSecond = 100;
    Allowance allowance = new(MessagesAtOnce, MessagesEachSecond, Time);

    public string Connection => End.Connection;
    public string Player => Session.Player;

    /// <summary>What it hears, as it has said itself.</summary>
    public IReadOnlyList<string> Topics { get; set; } = [];

    /// <summary>The room in which it spoke last: to look for one costs more than to say something there.</summary>
    public IRoom? Room { get; set; }
    public DateTimeOffset Since { get; } = Time.GetUtcNow();

    /// <summary>Whether one more message may come up. One that may not is lost, as any may be.</summary>
    public bool TryTake() => allowance.Take();
}
