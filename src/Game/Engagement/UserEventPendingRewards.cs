namespace Quarvel.Corvane.UserEvents;

/// <summary>Rewards for promotions that the player has not claimed, because there was no server or he left too early.</summary>
public static class UserEventPendingRewards
{
    const string LatestKey = "ue_pendRewLatClaRnk";

    /// <summary>Up to which rank the server has paid, once it has told.</summary>
    static int? claimedRank;

    public static int LatestClaimedLocalRank
    {
        get => PlayerPrefsWrapper.GetInt(LatestKey, 1);
        set => PlayerPrefsWrapper.SetInt(LatestKey, value);
    }

    /// <summary>The answer to a claim that has paid names the rank.</summary>
    public static void TakeClaim(Record told)
    {
        if (QVHelper.SafeIntCast(told.GetValueOrDefault("claimedUniBlueprints")) > 0)
            told.Read("claimedRank", static rank => LatestClaimedLocalRank = QVHelper.SafeIntCast(rank));
    }

    public static void ImportFromStatistics(Record statistics) =>
        statistics.Read("claimedRankReward", static rank => claimedRank = QVHelper.SafeIntCast(rank));

    public static bool IsPending => claimedRank is not null && PaidRank < Profile.GetRank();
    static int PaidRank => Math.Max(claimedRank ?? 1, LatestClaimedLocalRank);

    /// <summary>The universal blueprints that promotions up to this rank still have to bring.</summary>
    public static int CountDue(int rank) =>
        Enumerable.Range(1, rank).Where(static reached => reached > PaidRank).Sum(RuleSetSettings.Instance.GetPromotionRewardBonusForRank);

    /// <summary>For the next player. What the server has told of his account came before his data, and stays.</summary>
    public static void ForgetClaims() => LatestClaimedLocalRank = 1;
    public static void ForgetAccount() => claimedRank = null;
}
