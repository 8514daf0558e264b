using Brinewake.Server.Content;
using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Economy;

/// <summary>Pays for each rank that the player has reached since the last one that was paid.</summary>
sealed class ClaimRankPromotionRewardScript(ContentFiles content)
    : Script<ClaimRankPromotionReward, ClaimRankPromotionReward.Answer>
{
    protected override async Task<ClaimRankPromotionReward.Answer> Run(Player player, ClaimRankPromotionReward request)
    {
        Reached.Demand(RankTable.Of(await player.ReadExperience(content)) >= request.Rank);
        var last = (int)player.Record.Statistics.GetValueOrDefault(PlayerRecord.ClaimedRank, 1);
        var rewards = new RecordReader(content.Read<Record>("properties")).Part("rewardRankPromotionV2").List("uniblueprints");
        var due = request.Rank <= last
            ? 0
            : rewards.Take(request.Rank - 1).Skip(last - 1).Sum(static reward => QVHelper.SafeLongCast(reward));
        if (due > 0)
        {
            player.Earn(CurrencyId.FreeBlueprints, due);
            DoubleAwardScript.Allow(player, FormattableString.Invariant($"lvl{request.Rank}"), CurrencyId.FreeBlueprints, due);
        }
        var claimed = Math.Max(last, request.Rank);
        player.Record.Statistics[PlayerRecord.ClaimedRank] = claimed;
        return new ClaimRankPromotionReward.Answer(new() { [PlayerRecord.ClaimedRank] = claimed }, player.Balances, Valid: true, due, claimed);
    }
}
