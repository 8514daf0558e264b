namespace Brinewake.Wire;

/// <summary>Asks for the pay of all ranks up to this one.</summary>
public sealed record ClaimRankPromotionReward(int Rank) : ICall<ClaimRankPromotionReward.Answer>
{
    public static string Name => "v_2_1_0/ClaimRankPromotionReward";

    /// <param name="Valid">Whether anything could be due shows by its presence.</param>
    public sealed record Answer(
        Dictionary<string, long>? Statistics, Dictionary<string, Balance>? CurrencyMap, bool? Valid = null,
        long ClaimedUniBlueprints = 0, int ClaimedRank = 0) : IReceipt
    {
        bool IReceipt.IsDue => Valid is not null;
    }
}
