namespace Quarvel.Corvane.UserEvents;

/// <summary>Promotions, and the rewards for them: they are claimed when a server has heard of the player's experience.</summary>
public static class UserEventPendingRewards
{
    /// <summary>In the content of a promotion's present.</summary>
    public const string RankKey = "rank";
    public const string AmountKey = "amount";
    const string LatestKey = "ue_pendRewLatClaRnk";

    /// <summary>Up to which rank the server has paid, once it has told.</summary>
    static int? claimedRank;

    /// <summary>The server has paid for this rank, and for those below it that it had not paid for.</summary>
    public static event Action<int, int>? Paid;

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

    /// <summary>A match has brought a new rank. One tells of the highest only.</summary>
    public static void NotePromotion(int rank)
    {
        foreach (var lower in Promotions.Where(static present => !present.Content.ContainsKey(AmountKey)))
            Presents.StrikeOut(lower);
        Presents.Note(PresentKind.Promotion, new() { [RankKey] = (long)rank });
    }

    /// <summary>Asks for what promotions have earned while no server answered.</summary>
    public static void HandleEvent()
    {
        if (IsPending && BAASManager.IsAvailable)
            Claim(Profile.GetRank(), static _ => { }); // until the server has heard of his experience
    }

    /// <summary>A second question finds that the first has been answered, and brings nothing.</summary>
    public static void Claim(int rank, Action<ErrorDetails> onError) => BAASManager.Instance.ClaimRankPromotionReward(rank, amount =>
    {
        if (amount < 1)
            return;
        var paid = new Record { [RankKey] = (long)rank, [AmountKey] = (long)amount };
        if (Promotions.Find(present => present.Read.Int(RankKey, 0) == rank) is { } waiting)
            Presents.Change(waiting, paid);
        else
            Presents.NoteTold(PresentKind.Promotion, paid);
        Paid?.Invoke(rank, amount);
    }, onError);

    static List<Present> Promotions => [.. Presents.Waiting.Where(static present => present.Kind == PresentKind.Promotion)];

    /// <summary>For the next player. What the server has told of his account came before his data, and stays.</summary>
    public static void ForgetClaims() => LatestClaimedLocalRank = 1;
    public static void ForgetAccount() => claimedRank = null;
}
