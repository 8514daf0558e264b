namespace Brinewake.Server.Economy;

/// <summary>A thing that a player wants, with the price that he was shown.</summary>
sealed record Ware(string Type, long Cost, int Id);
