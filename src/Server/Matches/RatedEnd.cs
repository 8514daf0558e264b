namespace Brinewake.Server.Matches;

/// <summary>How a player has told the end of his last rated match, so that his opponent's report can be held against it.</summary>
/// <param name="At">When he began it, in Unix milliseconds.</param>
/// <param name="Result">1 for a win, 0 for a defeat.</param>
/// <param name="Undue">The rating that he owes to a win which his opponent may claim, too.</param>
public sealed record RatedEnd(long At, string Opponent, double Result, int Undue);
