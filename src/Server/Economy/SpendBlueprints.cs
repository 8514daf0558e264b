/*
 * Shares one course of purchase in free blueprints among its derived classes: they name the price,
 * the base books the finds and pays.
 */
using Brinewake.Server.Content;
using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Economy;

/// <summary>Spends universal blueprints, those included that the player has only just found.</summary>
abstract class SpendBlueprints<TRequest>(ContentFiles content) : Script<TRequest, Spent> where TRequest : Finds, ICall<Spent>
{
    protected abstract long FindPrice(TRequest request);

    protected sealed override async Task<Spent> Run(Player player, TRequest request)
    {
        var price = FindPrice(request);
        // Booked before paying, so blueprints credited here already count towards the price.
        await player.TakeFinds(request, content);
        return player.Pay(CurrencyId.FreeBlueprints, price);
    }
}
