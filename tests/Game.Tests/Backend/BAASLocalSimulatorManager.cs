namespace Quarvel.Corvane;

/// <summary>Sells without a server, so that a screen can be tried alone. Its money lies on this device.</summary>
public sealed class BAASLocalSimulatorManager : BAASManager
{
    const string BalanceKey = "baas_curUniBPs";
    const string ClaimedKey = "baas_claimedRankReward";

    /// <summary>For rank 2 and on; each promotion pays twice as much.</summary>
    static readonly int[] rewards =
        [.. Enumerable.Repeat(100, 9), .. Enumerable.Range(5, 11).Select(static hundreds => hundreds * 100), 2000];

    protected override bool HasSession => true;

    static int Balance => PlayerPrefsWrapper.GetInt(BalanceKey);

    public override void Init(string? id, Action onComplete)
    {
        Change(0);
        onComplete();
    }

    public override void UnlockBlueprintWithFreeBlueprints(UnlockShip wish, Action<int> onSuccess, Action<ErrorDetails> onError) =>
        SpendUpTo(wish.RequestedBlueprints, onSuccess);

    public override void UnlockEmblemWithFreeBlueprints(UnlockEmblem wish, Action<int> onSuccess, Action<ErrorDetails> onError) =>
        SpendUpTo(wish.RequestedBlueprints, onSuccess);

    public override void UnlockPaintJobWithFreeBlueprints(UnlockPaintJob wish, Action<int> onSuccess, Action<ErrorDetails> onError)
    {
        var cost = (int)wish.Cost;
        if (Balance < cost)
        {
            onError(BackendErrors.Localized("You don't have enough free blueprints!"));
            return;
        }
        Change(-cost);
        onSuccess(cost);
    }

    public override void ClaimRankPromotionReward(int rank, Action<int> onSuccess, Action<ErrorDetails> onError)
    {
        var last = Math.Max(1, PlayerPrefsWrapper.GetInt(ClaimedKey));
        var due = 2 * rewards.Take(rank - 1).Skip(last - 1).Sum();
        Change(due);
        PlayerPrefsWrapper.SetInt(ClaimedKey, Math.Max(last, rank));
        PlayerPrefsWrapper.Save();
        Answers.Earnings.Read(new Record { ["claimedUniBlueprints"] = (long)due, ["claimedRank"] = (long)rank });
        onSuccess(due);
    }

    void SpendUpTo(long wish, Action<int> onSuccess)
    {
        var spent = (int)Math.Min(Balance, wish);
        Change(-spent);
        onSuccess(spent);
    }

    void Change(int amount)
    {
        PlayerPrefsWrapper.SetInt(BalanceKey, Balance + amount);
        Answers.Standing.Read(new Record
        {
            ["currencyMap"] = new Record { [CurrencyId.FreeBlueprints] = new Record { ["balance"] = (long)Balance } },
        });
    }
}
