using Brinewake.Server.Content;
using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Economy;

/// <summary>Pays for each rank that the player has reached since the last one that was paid.</summary>
sealed class ClaimRankPromotionReward(ContentFiles content)
    : NamedScript<ClaimRankPromotionReward.Request, ClaimRankPromotionReward.Answer>("v_2_1_0/ClaimRankPromotionReward")
{
    public sealed record Request(int Rank);

    public sealed record Answer(
        Dictionary<string, long> Statistics, Dictionary<string, Balance> CurrencyMap, bool Valid,
        long ClaimedUniBlueprints, int ClaimedRank);

    protected override async Task<Answer> Run(Player player, Request request)
    {
        Reached.Demand(RankTable.Of(await player.ReadExperience()) >= request.Rank);
        var last = (int)player.Record.Statistics.GetValueOrDefault(PlayerRecord.ClaimedRank, 1);
        var rewards = new RecordReader(content.Read<Record>("properties")).Part("rewardRankPromotionV2").List("uniblueprints");
        var due = request.Rank <= last
            ? 0
            : rewards.Take(request.Rank - 1).Skip(last - 1).Sum(static reward => QVHelper.SafeLongCast(reward));
        if (due > 0)
        {
            player.Earn(CurrencyId.FreeBlueprints, due);
            player.Record.LastAwards[CurrencyId.FreeBlueprints] = new LastAward("lvl", due);
        }
        var claimed = Math.Max(last, request.Rank);
        player.Record.Statistics[PlayerRecord.ClaimedRank] = claimed;
        return new Answer(new() { [PlayerRecord.ClaimedRank] = claimed }, player.Balances, Valid: true, due, claimed);
    }
}
