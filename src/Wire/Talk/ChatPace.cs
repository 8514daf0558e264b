namespace Brinewake.Wire;

/// <summary>How much one player may say in a minute. Games keep to it, too: a local network has no server.</summary>
public sealed class ChatPace(int most)
{
    public const int MostPosts = 20;
    public const int MostPrivateMessages = 40;
    static readonly TimeSpan minute = TimeSpan.FromMinutes(1);
    readonly Queue<TimeSpan> said = new();

    /// <summary>False when this one is too much.</summary>
    public bool Take(TimeSpan now)
    {
        while (said.TryPeek(out var first) && now - first >= minute)
            said.Dequeue();
        if (said.Count >= most)
            return false;
        said.Enqueue(now);
        return true;
    }
}
