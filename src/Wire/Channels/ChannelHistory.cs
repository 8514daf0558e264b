namespace Brinewake.Wire;

/// <summary>The last posts of a channel, oldest first, each shaped like the "data" of its notice.</summary>
public sealed record ChannelHistory(Document[] Messages);
