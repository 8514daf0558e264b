namespace Brinewake.Server.Tournaments;

/// <summary>How a player says that his game has ended.</summary>
/// <param name="Meeting">The match by its number: a game may take several.</param>
/// <param name="Result">1 for a win, 0 for a defeat.</param>
/// <param name="Call">Which call has brought it: the same one counts when it comes again.</param>
/// <param name="IsSettled">Whether it has been judged.</param>
public sealed record Claim(
    int Round, int Game, string Player, long Meeting, double Result, string? Call, long At, bool IsSettled = false);
