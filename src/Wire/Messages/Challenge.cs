namespace Brinewake.Wire;

/// <summary>Somebody wants to play against the player who is told.</summary>
public sealed record Challenge(string From, string Name);
