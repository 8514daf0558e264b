using Brinewake.Server.Content;

namespace Brinewake.Server.Economy;

/// <summary>Pays for the plans that a ship lacks.</summary>
sealed class UnlockShip(ContentFiles content) : SpendBlueprints<UnlockShip.Request>("UnlockShipWithFreeBlueprints", content)
{
    public sealed record Request(long RequestedBlueprints) : Finds;

    protected override long FindPrice(Request request) => PriceList.OfPlans(request.RequestedBlueprints);
}
