namespace Quarvel.Corvane.UserEvents;

/// <summary>Rewards for promotions that the player has not claimed.</summary>
// Waits for the window of rewards, which offers them at the start.
public static class UserEventPendingRewards
{
    const string LatestKey = "ue_pendRewLatClaRnk";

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
}
