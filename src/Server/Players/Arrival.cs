namespace Brinewake.Server.Players;

/// <summary>Somebody has proved to have this identity and enters his profile.</summary>
[GenerateSerializer, Immutable]
public sealed record Arrival(
    string Kind, string Key, string? CallId, string Address, string[] Servers, string? GameVersion = null, string? Country = null);
