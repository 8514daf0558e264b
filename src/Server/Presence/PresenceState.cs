namespace Brinewake.Server.Presence;

/// <summary>How it stands with a player, and the order from which one hears what comes next.</summary>
/// <param name="LastOnline">In unix milliseconds; none when he has never been there.</param>
/// <param name="ThereUntil">When he was last seen in a tournament, in unix milliseconds.</param>
/// <param name="IsHeard">Whether he has given a sign since this server knows him. Before it, he is only not known to have gone.</param>
[GenerateSerializer, Immutable]
public sealed record PresenceState(
    long Order, bool IsOnline = false, string? Activity = null, long? LastOnline = null, long ThereUntil = 0, bool IsHeard = false);
