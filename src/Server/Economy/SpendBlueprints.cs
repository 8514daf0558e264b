using Brinewake.Server.Content;
using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Economy;

/// <summary>Spends universal blueprints, those included that the player has only just found.</summary>
abstract class SpendBlueprints<TRequest>(string name, ContentFiles content) : NamedScript<TRequest, Spent>(name) where TRequest : Finds
{
    protected abstract long FindPrice(TRequest request);

    protected sealed override async Task<Spent> Run(Player player, TRequest request)
    {
        var price = FindPrice(request);
        await player.TakeFinds(request, content);
        return Spent.Of(player, CurrencyId.FreeBlueprints, price);
    }
}
