namespace Brinewake.Server.Channels;

/// <summary>A post in the shape that the games read. The date is unix milliseconds.</summary>
public sealed record ChannelPost(string ChId, string MsgId, long Date, Sender From, Content Content)
{
    public long Order { get; init; }
}
