using Brinewake.Server.Economy;
using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Gifts;

/// <summary>Pays all that is in a gift when its player opens it, and tells his game what that was.</summary>
sealed class AwardGiftScript : Script<AwardGift, AwardGift.Answer>
{
    protected override Task<AwardGift.Answer> Run(Player player, AwardGift request)
    {
        var gift = player.Record.UnopenedGifts.Find(gift => gift.Id == request.Id);
        if (gift is not null)
        {
            player.Record.UnopenedGifts.Remove(gift);
            player.Earn(CurrencyId.Gold, gift.Gold ?? 0);
            player.Earn(CurrencyId.FreeBlueprints, gift.Blueprints);
        }
        return Task.FromResult(new AwardGift.Answer(gift, player.Balances));
    }
}
