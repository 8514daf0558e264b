namespace Brinewake.Server.Presence;

/// <summary>How it stands with a player, and the order from which one hears what comes next.</summary>
[GenerateSerializer, Immutable]
public sealed record PresenceState(long Order, bool IsOnline, string? Activity);
