namespace Brinewake.Server.Players;

/// <summary>How a player has told the end of his last rated match, so that his opponent's report can be held against it.</summary>
/// <param name="Result">1 for a win, 0 for a defeat.</param>
/// <param name="Undue">The rating that he owes to a win which his opponent may claim, too.</param>
/// <param name="Meeting">Its number in its room, by which both reports are of one match.</param>
public sealed record RatedEnd(string Opponent, double Result, int Undue, long Meeting = 0);
