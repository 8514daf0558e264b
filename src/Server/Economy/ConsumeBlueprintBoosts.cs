using Brinewake.Server.Content;
using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Economy;

/// <summary>
/// Adds plans to the finds of a match. A super booster covers one find, a booster the next few, also those of later matches.
/// </summary>
sealed class ConsumeBlueprintBoosts(ContentFiles content)
    : NamedScript<ConsumeBlueprintBoosts.Request, ConsumeBlueprintBoosts.Answer>("v_2_1_0/ConsumeBlueprintBoosts")
{
    public sealed record Request(Find[] ConsumingBlueprints);

    /// <summary>For which ship plans were found.</summary>
    public sealed record Find(int Ut, int Ft);

    public sealed record Boost(int Ut, int Ft, long? AmtAds, long? AmtIap);
    public sealed record Answer(Dictionary<string, Balance> CurrencyMap, Boost[] BlueprintBoosts);

    protected override Task<Answer> Run(Player player, Request request)
    {
        if (request.ConsumingBlueprints.Contains(null))
            throw new FormatException("A find is for some ship.");
        var figures = new RecordReader(content.Read<Record>("properties"));
        var boosts = request.ConsumingBlueprints.Select(find => new Boost(
            find.Ut, find.Ft, IsBoosted() ? figures.Long("bpBoostAds", 0) : null,
            player.Spend(CurrencyId.SuperBoosters, 1) ? figures.Long("bpBoostIAP", 0) : null)).ToArray();
        return Task.FromResult(new Answer(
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
