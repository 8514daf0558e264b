namespace Brinewake.Wire;

/// <summary>What somebody has said in a channel. The date is in milliseconds since 1970.</summary>
public sealed record ChannelPost(string ChId, string MsgId, long Date, Sender From, Words Content);
