namespace Brinewake.Wire;

/// <summary>Takes a post out of its channel. Those who have read it keep it.</summary>
public sealed record DeleteChatMessage(string ChannelId, string MessageId) : ICall<Done>
{
    public static string Name => "DeleteChatMessage";
}
