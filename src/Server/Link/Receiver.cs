namespace Brinewake.Server.Link;

/// <summary>Takes what games send up their open lines. A class that derives from this is found by itself.</summary>
public abstract class Receiver(NoticeKind kind)
{
    public NoticeKind Kind => kind;

    /// <summary>A player's line has opened, perhaps after a break.</summary>
    public virtual Task Opened(string player) => Task.CompletedTask;

    /// <summary>A player's line has closed or gone silent, and he has no other.</summary>
    public virtual Task Closed(string player) => Task.CompletedTask;

    /// <summary>The player is the one whose session opened the line, whatever the text says.</summary>
    public abstract Task Receive(string player, string text);
}
