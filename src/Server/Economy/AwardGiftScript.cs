using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Economy;

/// <summary>Pays the universal blueprints of a gift when its player opens it. How many there are was settled when he got it.</summary>
sealed class AwardGiftScript : Script<AwardGift, Awarded>
{
    protected override Task<Awarded> Run(Player player, AwardGift request)
    {
        var isNew = player.Record.Gifts.Remove(request.Id ?? "", out var blueprints);
        if (isNew)
            player.Earn(CurrencyId.FreeBlueprints, blueprints);
        return Task.FromResult(new Awarded(isNew ? blueprints : null, player.Balances));
    }
}
