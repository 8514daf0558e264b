namespace Brinewake.Server.Channels;

public sealed class ChannelRecord
{
    /// <summary>The order of the last post, also when that has been deleted.</summary>
    public long Newest { get; set; }
    public List<ChannelPost> Posts { get; init; } = [];
}
