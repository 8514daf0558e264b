using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Economy;

/// <summary>Pays an award once more, as much as the window that asks for it has told.</summary>
sealed class DoubleAwardScript : Script<DoubleAward, Awarded>
{
    /// <summary>For what a watched video may bring again. A later award leaves it alone, since several windows may wait for their player.</summary>
    internal static void Allow(Player player, string reference, string currency, long amount) =>
        player.Record.AwardsToDouble[NameOf(reference, currency)] = amount;

    protected override Task<Awarded> Run(Player player, DoubleAward request)
    {
        if (!player.Record.AwardsToDouble.Remove(NameOf(request.Reference, request.Currency), out var amount))
            return Task.FromResult(new Awarded(null, player.Balances));
        player.Earn(request.Currency, amount);
        return Task.FromResult(new Awarded(amount, player.Balances));
    }

    static string NameOf(string reference, string currency) => $"{reference} {currency}";
}
