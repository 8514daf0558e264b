using Brinewake.Server.Content;

namespace Brinewake.Server.Economy;

sealed class ConsumeFreeBlueprintsScript(ContentFiles content)
    : SpendBlueprints<ConsumeFreeBlueprints>(content)
{
    protected override long FindPrice(ConsumeFreeBlueprints request) => PriceList.OfPlans(request.RequestedBlueprints);
}
