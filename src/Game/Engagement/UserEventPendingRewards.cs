namespace Quarvel.Corvane.UserEvents;

/// <summary>Rewards for promotions that the player has not claimed, because there was no server or he left too early.</summary>
public static class UserEventPendingRewards
{
    const string LatestKey = "ue_pendRewLatClaRnk";

    /// <summary>Up to which rank the server has paid. It says so once it has paid for one.</summary>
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

    public static bool IsPending => claimedRank is { } claimed && Math.Max(claimed, LatestClaimedLocalRank) < Profile.GetRank();

    /// <summary>For the next account.</summary>
    public static void Forget() => (claimedRank, LatestClaimedLocalRank) = (null, 1);
}
