namespace Brinewake.Server.Scripts;

/// <summary>Who makes an open call, as far as it shows: his address, and the id of the call.</summary>
public sealed record Caller(string Address, string? CallId);
