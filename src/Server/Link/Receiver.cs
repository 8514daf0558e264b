namespace Brinewake.Server.Link;

/// <summary>Takes what games send up their open lines. A class that derives from this is found by itself.</summary>
abstract class Receiver(NoticeKind kind)
{
    public NoticeKind Kind => kind;

    /// <summary>A player's line has opened, perhaps after a break.</summary>
    public virtual Task Opened(string player) => Task.CompletedTask;

    /// <summary>A player's line has closed or gone silent, and he has no other.</summary>
    public virtual Task Closed(string player) => Task.CompletedTask;

    /// <summary>Whose line it is shows its session, whatever the text says.</summary>
    public abstract Task Receive(OpenLine line, string text);
}
