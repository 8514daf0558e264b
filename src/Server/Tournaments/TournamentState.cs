namespace Brinewake.Server.Tournaments;

/// <summary>How it stands with a tournament.</summary>
/// <param name="Players">The owner first.</param>
/// <param name="HasCounted">Whether the match that was told counts for its player, which it does once.</param>
sealed record TournamentState(string MatchId, string[] Players, Record State, int Version, bool IsComplete, bool? HasCounted = null);
