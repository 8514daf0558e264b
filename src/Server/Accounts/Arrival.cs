using Orleans.Concurrency;

namespace Brinewake.Server.Accounts;

/// <summary>Somebody has proved who he is and enters his profile.</summary>
[GenerateSerializer, Immutable]
public sealed record Arrival(string? CallId, string Address, string[] Servers);
