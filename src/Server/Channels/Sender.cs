namespace Brinewake.Server.Channels;

/// <summary>Whose words these are.</summary>
public sealed record Sender(string Id);
