using Brinewake.Server.Content;

namespace Brinewake.Server.Economy;

/// <summary>Pays for the plans that a ship lacks.</summary>
sealed class UnlockShipScript(ContentFiles content) : SpendBlueprints<UnlockShip>(content)
{
    protected override long FindPrice(UnlockShip request) => PriceList.OfPlans(request.RequestedBlueprints);
}
