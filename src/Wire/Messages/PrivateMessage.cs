namespace Brinewake.Wire;

/// <summary>What was said to the player alone. The time is in milliseconds since 1970.</summary>
public sealed record PrivateMessage(string MsgId, long SentAt, Sender From, Words Content);
