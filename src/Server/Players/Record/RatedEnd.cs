namespace Brinewake.Server.Players;

/// <summary>How a player has told the end of his last rated match, so that his opponent's report can be held against it.</summary>
/// <param name="Result">1 for a win, 0 for a defeat.</param>
/// <param name="Undue">What a win has brought him that a draw would not have, or a draw more than a defeat: he may have told it too early.</param>
/// <param name="Meeting">Its number in its room, by which both reports are of one match.</param>
public sealed record RatedEnd(string Opponent, double Result, int Undue, long Meeting = 0, string? Room = null);
