namespace Brinewake.Server.Players;

/// <summary>What was just paid, and for what kind of thing.</summary>
public sealed record LastAward(string Kind, long Amount);
