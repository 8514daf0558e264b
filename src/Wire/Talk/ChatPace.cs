namespace Brinewake.Wire;

/// <summary>How much one player may say in a minute. Games keep to it, too: a local network has no server.</summary>
public sealed class ChatPace(int most, TimeSpan? span = null)
{
    public const int MostPosts = 20;
    public const int MostPrivateMessages = 40;

    /// <summary>With so many strangers he may begin to whisper in an hour.</summary>
    public const int MostNewPartners = 10;

    readonly TimeSpan span = span ?? TimeSpan.FromMinutes(1);
    readonly Queue<(TimeSpan At, string? Name)> said = new();

    /// <summary>False when this one is too much. One with a name counts once, however often it comes.</summary>
    public bool Take(TimeSpan now, string? name = null)
    {
        // Far ahead lies only what was said while the machine's clock went wrong.
        while (said.TryPeek(out var first) && (now - first.At).Duration() >= span)
            said.Dequeue();
        if (name is not null && said.Any(one => one.Name == name))
            return true;
        if (said.Count >= most)
            return false;
        said.Enqueue((now, name));
        return true;
    }
}
