using Brinewake.Server.Content;

namespace Brinewake.Server.Economy;

sealed class ConsumeFreeBlueprints(ContentFiles content)
    : SpendBlueprints<ConsumeFreeBlueprints.Request>("ConsumeFreeBlueprints", content)
{
    public sealed record Request(long RequestedBlueprints) : Finds;

    protected override long FindPrice(Request request) => PriceList.OfPlans(request.RequestedBlueprints);
}
