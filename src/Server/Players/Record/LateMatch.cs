namespace Brinewake.Server.Players;

/// <summary>
/// A match that was settled without a report when its player began another one. The report may still come, from a computer that has had no
/// network since: then the match counts as if it had come in time.
/// </summary>
/// <param name="Week">That of the player's weekly counters when it was settled.</param>
/// <param name="Changes">What that has changed in his statistics.</param>
/// <param name="Tickets">How many it has given back.</param>
public sealed record LateMatch(OpenMatch Match, int Week, Dictionary<string, long> Changes, long Tickets);
