using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Economy;

/// <summary>Pays the last award once more.</summary>
sealed class DoubleAwardScript : Script<DoubleAward, Awarded>
{
    protected override Task<Awarded> Run(Player player, DoubleAward request)
    {
        if (!player.Record.LastAwards.TryGetValue(request.Currency, out var last) ||
            last.Kind != request.Reference.TrimEnd([.. "0123456789"]))
            return Task.FromResult(new Awarded(null, player.Balances));
        player.Record.LastAwards.Remove(request.Currency);
        player.Earn(request.Currency, last.Amount);
        return Task.FromResult(new Awarded(last.Amount, player.Balances));
    }
}
