namespace Brinewake.Server.Players;

/// <summary>A call on its way to the player who makes it.</summary>
[GenerateSerializer, Immutable]
public sealed record PlayerCall(string Secret, string Script, string? Id, string Request, string Address);
