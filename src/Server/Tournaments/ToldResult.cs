namespace Brinewake.Server.Tournaments;

/// <summary>What a player tells of his game.</summary>
[GenerateSerializer, Immutable]
public sealed record ToldResult(string Player, int Round, int Game, double Result, string? Call);
