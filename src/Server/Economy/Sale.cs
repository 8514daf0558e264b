using Brinewake.Server.Players;

namespace Brinewake.Server.Economy;

/// <summary>What was spent, or an error when the player has less than the price.</summary>
sealed record Sale(string? Error = null, long? Consumed = null, Dictionary<string, Balance>? CurrencyMap = null)
{
    public static Sale Of(Spent spent) =>
        spent.Consumed > 0 ? new Sale(null, spent.Consumed, spent.CurrencyMap) : new Sale("Not enough currency");
}
