namespace Brinewake.Wire;

/// <summary>Says something to all who hear a channel.</summary>
public sealed record PostToChannel(string Channel, string Text) : ICall
{
    public static string Name => "channel/post";

    /// <summary>Whether those who come later find it in the history.</summary>
    public bool IsKept { get; init; } = true;
}
