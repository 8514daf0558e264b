namespace Brinewake.Wire;

/// <summary>What one player's game has sent to the other's by <see cref="SendEvent"/>.</summary>
public sealed record PlayerEvent(string FromPlayerId, string EventType, Document EventData);
