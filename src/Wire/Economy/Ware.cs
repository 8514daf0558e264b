namespace Brinewake.Wire;

/// <summary>A thing that a player wants, with the price that he was shown.</summary>
public sealed record Ware(string Type, long Cost, int Id);
