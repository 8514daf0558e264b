using Brinewake.Server.Content;
using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Economy;

/// <summary>
/// Adds plans to the finds of a match. A super booster covers one find, a booster the next few, also those of later matches.
/// </summary>
sealed class ConsumeBlueprintBoostsScript(ContentFiles content)
    : Script<ConsumeBlueprintBoosts, ConsumeBlueprintBoosts.Answer>
{
    protected override Task<ConsumeBlueprintBoosts.Answer> Run(Player player, ConsumeBlueprintBoosts request)
    {
        if (request.ConsumingBlueprints.Contains(null))
            throw new FormatException("A find is for some ship.");
        var figures = new RecordReader(content.Read<Record>("properties"));
        var boosts = request.ConsumingBlueprints.Select(RecordReader.Strict).Select(find => new ConsumeBlueprintBoosts.Boost(
            find.Int("ut", 0), find.Int("ft", 0), IsBoosted() ? figures.Long("bpBoostAds", 0) : null,
            player.Spend(CurrencyId.SuperBoosters, 1) ? figures.Long("bpBoostIAP", 0) : null)).ToArray();
        return Task.FromResult(new ConsumeBlueprintBoosts.Answer(
            player.Balances, [.. boosts.Where(static boost => boost.AmtAds is not null || boost.AmtIap is not null)]));

        bool IsBoosted()
        {
            if (player.Record.BoostedFinds == 0 && player.Spend(CurrencyId.Boosters, 1))
                player.Record.BoostedFinds = figures.Int("bpBoostAdsCount", 1);
            if (player.Record.BoostedFinds == 0)
                return false;
            player.Record.BoostedFinds--;
            return true;
        }
    }
}
