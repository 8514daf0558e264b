namespace Brinewake.Server.Tests;

/// <summary>What "trial/Give" answers.</summary>
sealed record Purse(Dictionary<string, long> Currencies);
