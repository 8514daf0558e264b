namespace Brinewake.Server.Players;

/// <summary>Somebody has proved to have this identity and enters his profile.</summary>
/// <param name="Password">The hash that his password was compared with. Whoever has another one by now has closed this door meanwhile.</param>
[GenerateSerializer, Immutable]
public sealed record Arrival(
    string Kind, string Key, string? CallId, string Address, string[] Servers, string? GameVersion = null, string? Country = null,
    string? Password = null, bool IsRenewal = false);
