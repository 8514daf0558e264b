namespace Brinewake.Wire;

/// <summary>Says something to all who hear a channel, and to those who come later.</summary>
public sealed record PostToChannel(string Channel, string Text) : ICall<Done>
{
    public static string Name => "channel/post";
}
