namespace Brinewake.Wire;

/// <summary>A message as it arrives and as the inbox shows it. Notices are read by their inner id, lists by the outer one.</summary>
public sealed record InboxEntry(string MsgId, PrivateMessage Message);
