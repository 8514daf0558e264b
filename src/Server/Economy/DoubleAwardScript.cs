using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Economy;

/// <summary>Pays the last award of a kind once more.</summary>
sealed class DoubleAwardScript : Script<DoubleAward, Awarded>
{
    internal static string NameOf(string kind, string currency) => $"{kind} {currency}";

    protected override Task<Awarded> Run(Player player, DoubleAward request)
    {
        var kind = request.Reference.TrimEnd([.. "0123456789"]);
        if (!player.Record.AwardsToDouble.Remove(NameOf(kind, request.Currency), out var amount))
            return Task.FromResult(new Awarded(null, player.Balances));
        player.Earn(request.Currency, amount);
        return Task.FromResult(new Awarded(amount, player.Balances));
    }
}
