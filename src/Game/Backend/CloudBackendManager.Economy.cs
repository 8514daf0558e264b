namespace Quarvel.Corvane;

/// <summary>What is bought and earned. Each operation says what it pays for and what the answer brings.</summary>
public sealed partial class CloudBackendManager
{
    const string PaintScript = "UnlockPaintJobWithFreeBlueprints";
    const string ShipScript = "UnlockShipWithFreeBlueprints";
    const string AdornmentScript = "UnlockDecorations";
    const string RewardScript = "UnlockEventReward";
    const string BoostScript = "v_2_1_0/ConsumeBlueprintBoosts";
    const string ItemScript = "PurchaseUserItem";
    const string PortraitTokenScript = "PurchaseTokenChangeCustomPortrait";
    const string NameTokenScript = "PurchaseTokenChangeUserName";
    Cashier? cashier;

    Cashier Cashier => cashier ??= new Cashier(this, line);

    public override void ClaimRankPromotionReward(int rank, Action<int> onSuccess, Action<ErrorDetails> onError) =>
        Cashier.Pay(new("v_2_1_0/ClaimRankPromotionReward", new() { ["rank"] = (long)rank })
        {
            Proof = "valid", Fault = "Ooops, something went wrong, sorry!", IsWatched = true,
        }, Count("claimedUniBlueprints", onSuccess), onError);

    public override void ConsumeFreeBlueprints(int requestedAmount, Action<int> onSuccess, Action<ErrorDetails> onError) =>
        Spend("ConsumeFreeBlueprints", new() { ["requestedBlueprints"] = (long)requestedAmount }, onSuccess, onError);

    public override void UnlockBlueprintWithFreeBlueprints(Record blueprint, Action<int> onSuccess, Action<ErrorDetails> onError) =>
        Spend(ShipScript, blueprint, onSuccess, onError, ware: $"{blueprint.GetValueOrDefault("unit")}");

    public override void UnlockPaintJobWithFreeBlueprints(Record paintJob, Action<int> onSuccess, Action<ErrorDetails> onError) =>
        Spend(PaintScript, paintJob, onSuccess, onError);

    public override void UnlockEmblemWithFreeBlueprints(Record emblem, Action<int> onSuccess, Action<ErrorDetails> onError) =>
        Spend("UnlockEmblemWithFreeBlueprints", emblem, onSuccess, onError);

    public override void UnlockDecorationsWithCurrency(
        CurrencyType currencyType, IReadOnlyList<Record> decorations, Action<int> onSuccess, Action<ErrorDetails> onError) =>
        Buy(AdornmentScript, currencyType, decorations, new("decorations", decorations.ToList<object?>()), onSuccess, onError);

    public override void UnlockEventRewardWithCurrency(
        CurrencyType currencyType, Record eventReward, Action<int> onSuccess, Action<ErrorDetails> onError) =>
        Buy(RewardScript, currencyType, [eventReward], new("eventReward", eventReward), onSuccess, onError);

    public override void ConsumeBlueprintBoosts(
        IReadOnlyList<Record> boosts, Action<List<Record>> onSuccess, Action<ErrorDetails> onError) =>
        Cashier.Pay(new(BoostScript, new() { ["consumingBlueprints"] = boosts.ToList<object?>() }),
            told => onSuccess(new RecordReader(told).List("blueprintBoosts").ConvertAll(Json.AsRecord)), onError);

    public override List<Record> FindLeftBoosts() => Cashier.FindLeft(BoostScript) is [var left, ..]
        ? new RecordReader(left.Request).List("consumingBlueprints").ConvertAll(Json.AsRecord)
        : [];

    public override void FindLeftPaintJob(Action<Record?> onComplete)
    {
        if (Cashier.FindLeft(PaintScript) is not [var left, ..])
        {
            onComplete(null);
            return;
        }
        var question = new Record(left.Request) { ["onlyIfSold"] = true };
        Cashier.Settle(left, PaintScript, question, static told => new RecordReader(told).Int("consumed", 0),
            paid => onComplete(paid > 0 ? left.Request : null));
    }

    public override List<PaidCall> FindLeftPurchases()
    {
        // The login has told how many of these the player has. Whoever wishes for one from now on wants another.
        Cashier.FindLeft(ItemScript, PortraitTokenScript, NameTokenScript).ForEach(PaidCalls.End);
        return Cashier.FindLeft(ShipScript, AdornmentScript, RewardScript);
    }

    public override void FindPayment(PaidCall left, Action<int> onComplete) =>
        Cashier.Settle(left, "RepeatAnswer", new() { ["script"] = left.Script, ["id"] = left.Id },
            static told => new RecordReader(told).Part("told").Int("consumed", 0), onComplete);

    public override void AwardRewardedVideo(int code, Action onSuccess, Action<ErrorDetails> onError) =>
        Cashier.Pay(new("AwardRewardedVideo", new() { ["code"] = (long)code })
        {
            Proof = "valid", Fault = "invalid rewarded video", IsAlwaysNew = true,
        }, _ => onSuccess(), onError);

    public override void AwardMilestoneRewardCurrency(Record rewardData, Action<int> onSuccess, Action<ErrorDetails> onError) =>
        Award("AwardMilestoneRewardCurrency", rewardData, Count("awarded", onSuccess), onError);

    public override void DoubleCurrencyAward(
        string reference, int amount, CurrencyType currency, Action<int> onSuccess, Action<ErrorDetails> onError) =>
        Award("DoubleCurrencyAward",
            new() { ["currency"] = GetBaasCurrencyId(currency), ["reference"] = reference, ["amount"] = (long)amount },
            Count("awarded", onSuccess), onError);

    public override void AwardCallToActionCurrency(string ctaType, Action onSuccess, Action<ErrorDetails> onError) =>
        Award("AwardCallToActionCurrency", new() { ["CTA"] = ctaType }, _ => onSuccess(), onError, fault: "CTA award failed");

    public override void AwardGift(Record dictGift, Action onSuccess, Action<ErrorDetails> onError)
    {
        Answers.Rewards.Read(dictGift);
        var gift = new RecordReader(dictGift);
        var request = new Record();
        request.AddIfNotZero("ubps", gift.Int("freeBlueprints", 0) + gift.Int("uniBlueprints", 0));
        if (gift.Text("id") is { } id)
            request["id"] = id;
        Cashier.Pay(new("AwardGift", request), _ => onSuccess(), onError);
    }

    /// <summary>Answers whether the player has got it.</summary>
    public override void PurchaseUserItem(string itemId, Action<bool> onComplete, Action<ErrorDetails> onError) =>
        Cashier.Pay(new(ItemScript, new() { ["itemId"] = itemId, ["quantity"] = 1L }) { IsWatched = true }, told =>
        {
            told.Read("currencyBalances", balances => Answers.Currencies.ReadInner(balances, "balance"));
            onComplete(new RecordReader(told).Part("items").Entries.Any());
        }, onError);

    public override void PurchaseTokenChangeCustomPortrait(Action<bool> onComplete, Action<ErrorDetails> onError) =>
        Cashier.Pay(new(PortraitTokenScript, []) { IsWatched = true }, _ => onComplete(true), onError);

    public override void PurchaseTokenChangeUserName(Action<bool> onComplete, Action<ErrorDetails> onError) =>
        Cashier.Pay(new(NameTokenScript, []) { IsWatched = true }, _ => onComplete(true), onError);

    public override void SubmitGiftCode(string giftCode, Action<string, Record> onComplete, Action<ErrorDetails> onError) =>
        Cashier.Pay(new("SubmitGiftCode", new() { ["code"] = giftCode }) { IsWatched = true }, told =>
        {
            var result = new RecordReader(told).Part("result");
            var reward = result.Record("reward") ?? [];
            Answers.Rewards.Read(reward);
            onComplete(result.Text("status", "ok")!, reward);
        }, onError);

    void Spend(string script, Record request, Action<int> onSuccess, Action<ErrorDetails> onError, string? ware = null) =>
        Cashier.Pay(new(script, request) { TellsFinds = true, Ware = ware, IsWatched = true }, Count("consumed", onSuccess), onError);

    void Buy(
        string script, CurrencyType currencyType, IReadOnlyList<Record> wares, KeyValuePair<string, object?> wish, Action<int> onSuccess,
        Action<ErrorDetails> onError)
    {
        var total = wares.Sum(static ware => new RecordReader(ware).Long("cost", 0));
        var request = new Record { ["requestedAmount"] = total, [wish.Key] = wish.Value, ["currency"] = GetBaasCurrencyId(currencyType) };
        Cashier.Pay(new(script, request)
        {
            Shortage = $"Not enough currency {currencyType}", TellsFinds = currencyType == CurrencyType.UniBlueprints, IsWatched = true,
        }, Count("consumed", onSuccess), onError);
    }

    void Award(string script, Record request, Action<Record> onSuccess, Action<ErrorDetails> onError, string fault = "nothing to award") =>
        Cashier.Pay(new(script, request) { Proof = "awarded", Fault = fault }, onSuccess, onError);

    static Action<Record> Count(string key, Action<int> onSuccess) => told => onSuccess(new RecordReader(told).Int(key, 0));
}
