using Brinewake.Server.Players;

namespace Brinewake.Server.Economy;

/// <summary>What was spent: the whole price, or nothing when the player has less.</summary>
sealed record Spent(long Consumed, Dictionary<string, Balance> CurrencyMap)
{
    public static Spent Of(Player player, string currency, long price)
    {
        var isPaid = player.Spend(currency, price);
        return new Spent(isPaid ? price : 0, player.Balances);
    }
}
