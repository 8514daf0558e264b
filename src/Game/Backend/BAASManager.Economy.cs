namespace Quarvel.Corvane;

/// <summary>What is bought and earned. The server keeps all balances; ships, adornments and rewards travel as their records.</summary>
// Waits for the career.
public abstract partial class BAASManager
{
    public virtual void ClaimRankPromotionReward(int rank, Action<int> onSuccess, Action<ErrorDetails> onError) => Refuse(onError);
    public virtual void ConsumeFreeBlueprints(int requestedAmount, Action<int> onSuccess, Action<ErrorDetails> onError) => Refuse(onError);
    public virtual void ConsumeBlueprintBoosts(
        IReadOnlyList<Record> boosts, Action<List<Record>> onSuccess, Action<ErrorDetails> onError) =>
        Refuse(onError);
    public virtual void UnlockBlueprintWithFreeBlueprints(Record blueprint, Action<int> onSuccess, Action<ErrorDetails> onError) =>
        Refuse(onError);
    public virtual void UnlockPaintJobWithFreeBlueprints(
        Record blueprint, int colorId, int cost, Action<int> onSuccess, Action<ErrorDetails> onError) =>
        Refuse(onError);
    public virtual void UnlockEmblemWithFreeBlueprints(Record emblem, Action<int> onSuccess, Action<ErrorDetails> onError) =>
        Refuse(onError);
    public virtual void UnlockDecorationsWithCurrency(
        CurrencyType currencyType, IReadOnlyList<Record> decorations, Action<int> onSuccess, Action<ErrorDetails> onError) =>
        Refuse(onError);
    public virtual void UnlockEventRewardWithCurrency(
        CurrencyType currencyType, Record eventReward, Action<int> onSuccess, Action<ErrorDetails> onError) =>
        Refuse(onError);

    public virtual void AwardRewardedVideo(string code, Action onSuccess, Action<ErrorDetails> onError) => Refuse(onError);
    public virtual void AwardMilestoneRewardCurrency(Record rewardData, Action<int> onSuccess, Action<ErrorDetails> onError) =>
        Refuse(onError);
    public virtual void AwardCallToActionCurrency(string ctaType, Action onSuccess, Action<ErrorDetails> onError) => Refuse(onError);
    public virtual void AwardGift(Record dictGift, Action onSuccess, Action<ErrorDetails> onError) => Refuse(onError);
    public virtual void DoubleCurrencyAward(
        string reference, int amount, CurrencyType currency, Action<int> onSuccess, Action<ErrorDetails> onError) =>
        Refuse(onError);

    public virtual void PurchaseUserItem(string itemId, Action<bool> onComplete, Action<ErrorDetails> onError) => Refuse(onError);
    public virtual void PurchaseTokenChangeCustomPortrait(Action<bool> onComplete, Action<ErrorDetails> onError) => Refuse(onError);
    public virtual void PurchaseTokenChangeUserName(Action<bool> onComplete, Action<ErrorDetails> onError) => Refuse(onError);
    public virtual void SubmitGiftCode(string giftCode, Action<string, Record> onComplete, Action<ErrorDetails> onError) => Refuse(onError);
}
