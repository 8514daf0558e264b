using Brinewake.Line;

namespace Quarvel.Corvane;

/// <summary>
/// What is bought and earned. An answer is applied in one save with what its caller makes of it: after a crash the player has paid and got
/// it, or his next attempt finds the same answer.
/// </summary>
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
    readonly PaidCalls paidCalls = new();

    public override void ClaimRankPromotionReward(int rank, Action<int> onSuccess, Action<ErrorDetails> onError) =>
        Pay("v_2_1_0/ClaimRankPromotionReward", new() { ["rank"] = (long)rank }, Count("claimedUniBlueprints", onSuccess), onError,
            proof: "valid", fault: "Ooops, something went wrong, sorry!", isWatched: true);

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
        Pay(BoostScript, new() { ["consumingBlueprints"] = boosts.ToList<object?>() },
            told => onSuccess(new RecordReader(told).List("blueprintBoosts").ConvertAll(Json.AsRecord)), onError);

    public override List<Record> FindLeftBoosts() => Account.BaasId is { } account && paidCalls.FindLeft(account, BoostScript) is { } left
        ? new RecordReader(left.Request).List("consumingBlueprints").ConvertAll(Json.AsRecord)
        : [];

    public override void FindLeftPaintJob(Action<Record?> onComplete)
    {
        if (Account.BaasId is not { } account || paidCalls.FindLeft(account, PaintScript) is not { } left)
        {
            onComplete(null);
            return;
        }
        var question = new Record(left.Request) { ["onlyIfSold"] = true };
        line.Call(PaintScript, Json.Write(question), answer => Take(answer, static told => new RecordReader(told).Int("consumed", 0), consumed =>
        {
            if (consumed <= 0)
            {
                onComplete(null);
                return;
            }
            PlayerPrefsWrapper.SaveTogether(() =>
            {
                PaidCalls.End(left);
                FoundBlueprints.Confirm(left.Request);
                onComplete(left.Request);
            });
        }, _ => onComplete(null)));
    }

    public override List<PaidCall> FindLeftPurchases()
    {
        if (Account.BaasId is not { } account)
            return [];
        // The login has told how many of these the player has. Whoever wishes for one from now on wants another.
        foreach (var script in new[] { ItemScript, PortraitTokenScript, NameTokenScript })
            paidCalls.FindAllLeft(account, script).ForEach(PaidCalls.End);
        return [.. new[] { ShipScript, AdornmentScript, RewardScript }.SelectMany(script => paidCalls.FindAllLeft(account, script))];
    }

    public override void FindPayment(PaidCall left, Action<int> onComplete)
    {
        var request = new Record { ["script"] = left.Script, ["id"] = left.Id };
        line.Call("RepeatAnswer", Json.Write(request), answer => Take(answer, static told => new RecordReader(told).Part("told").Int("consumed", 0), consumed =>
        {
            // Who has wished for it again meanwhile hears of it there.
            if (consumed <= 0 || !paidCalls.FindAllLeft(left.Account, left.Script).Exists(call => call.Id == left.Id))
            {
                onComplete(0);
                return;
            }
            PlayerPrefsWrapper.SaveTogether(() =>
            {
                PaidCalls.End(left);
                FoundBlueprints.Confirm(left.Request);
                onComplete(consumed);
            });
        }, _ => onComplete(0)));
    }

    public override void AwardRewardedVideo(int code, Action onSuccess, Action<ErrorDetails> onError) =>
        Pay("AwardRewardedVideo", new() { ["code"] = (long)code }, _ => onSuccess(), onError,
            proof: "valid", fault: "invalid rewarded video", isAlwaysNew: true);

    public override void AwardMilestoneRewardCurrency(Record rewardData, Action<int> onSuccess, Action<ErrorDetails> onError) =>
        Pay("AwardMilestoneRewardCurrency", rewardData, Count("awarded", onSuccess), onError, proof: "awarded", fault: "nothing to award");

    public override void DoubleCurrencyAward(
        string reference, int amount, CurrencyType currency, Action<int> onSuccess, Action<ErrorDetails> onError) =>
        Pay("DoubleCurrencyAward",
            new() { ["currency"] = GetBaasCurrencyId(currency), ["reference"] = reference, ["amount"] = (long)amount },
            Count("awarded", onSuccess), onError, proof: "awarded", fault: "nothing to award");

    public override void AwardCallToActionCurrency(string ctaType, Action onSuccess, Action<ErrorDetails> onError) =>
        Pay("AwardCallToActionCurrency", new() { ["CTA"] = ctaType }, _ => onSuccess(), onError,
            proof: "awarded", fault: "CTA award failed");

    public override void AwardGift(Record dictGift, Action onSuccess, Action<ErrorDetails> onError)
    {
        Answers.Rewards.Read(dictGift);
        var gift = new RecordReader(dictGift);
        var request = new Record();
        request.AddIfNotZero("ubps", gift.Int("freeBlueprints", 0) + gift.Int("uniBlueprints", 0));
        if (gift.Text("id") is { } id)
            request["id"] = id;
        Pay("AwardGift", request, _ => onSuccess(), onError);
    }

    /// <summary>Answers whether the player has got it.</summary>
    public override void PurchaseUserItem(string itemId, Action<bool> onComplete, Action<ErrorDetails> onError) =>
        Pay(ItemScript, new() { ["itemId"] = itemId, ["quantity"] = 1L }, told =>
        {
            told.Read("currencyBalances", balances => Answers.Currencies.ReadInner(balances, "balance"));
            onComplete(new RecordReader(told).Part("items").Entries.Any());
        }, onError, isWatched: true);

    public override void PurchaseTokenChangeCustomPortrait(Action<bool> onComplete, Action<ErrorDetails> onError) =>
        Pay(PortraitTokenScript, [], _ => onComplete(true), onError, isWatched: true);

    public override void PurchaseTokenChangeUserName(Action<bool> onComplete, Action<ErrorDetails> onError) =>
        Pay(NameTokenScript, [], _ => onComplete(true), onError, isWatched: true);

    public override void SubmitGiftCode(string giftCode, Action<string, Record> onComplete, Action<ErrorDetails> onError) =>
        Pay("SubmitGiftCode", new() { ["code"] = giftCode }, told =>
        {
            var result = new RecordReader(told).Part("result");
            var reward = result.Record("reward") ?? [];
            Answers.Rewards.Read(reward);
            onComplete(result.Text("status", "ok")!, reward);
        }, onError, isWatched: true);

    /// <summary>What was found since the server last heard of it can be spent at once.</summary>
    void Spend(string script, Record request, Action<int> onSuccess, Action<ErrorDetails> onError, string? ware = null) =>
        Pay(script, request, Count("consumed", onSuccess), onError, tellsFinds: true, ware: ware, isWatched: true);

    void Buy(
        string script, CurrencyType currencyType, IReadOnlyList<Record> wares, KeyValuePair<string, object?> wish, Action<int> onSuccess,
        Action<ErrorDetails> onError)
    {
        var total = wares.Sum(static ware => new RecordReader(ware).Long("cost", 0));
        var request = new Record { ["requestedAmount"] = total, [wish.Key] = wish.Value, ["currency"] = GetBaasCurrencyId(currencyType) };
        Pay(script, request, Count("consumed", onSuccess), onError,
            shortage: $"Not enough currency {currencyType}", tellsFinds: currencyType == CurrencyType.UniBlueprints, isWatched: true);
    }

    static Action<Record> Count(string key, Action<int> onSuccess) => told => onSuccess(new RecordReader(told).Int(key, 0));

    /// <param name="proof">Without this member in the answer nothing was paid, which the fault then says.</param>
    /// <param name="isAlwaysNew">Whether the same once more never means the one that has no answer yet: each video was watched.</param>
    /// <param name="shortage">What to say in place of the server's own words when it refuses the money.</param>
    /// <param name="ware">What the player can have only once, whatever it costs by then.</param>
    /// <param name="isWatched">Whether he stands before the counter. Should the server die, he is told soon, and gets later what he has paid for.</param>
    void Pay(
        string script, Record request, Action<Record> onSuccess, Action<ErrorDetails> onError,
        string? proof = null, string fault = "", string? shortage = null, bool tellsFinds = false, bool isAlwaysNew = false, string? ware = null,
        bool isWatched = false)
    {
        if (Account.BaasId is not { } account)
        {
            onError(BackendErrors.Localized("Server appears to be offline"));
            return;
        }
        if (ware is not null && paidCalls.IsUnderWay(account, script, ware))
        {
            onError(BackendErrors.Raw(Texts.Of("Windows/please wait ...")));
            return;
        }
        var call = isAlwaysNew
            ? new PaidCall(account, script, CallId.New(), request)
            : paidCalls.Begin(account, script, request, tellsFinds, ware);
        line.Call(script, Json.Write(call.Request), answer => Take(answer, static told => told, told => PlayerPrefsWrapper.SaveTogether(() =>
        {
            PaidCalls.End(call);
            if (told.TryGetValue("error", out var error))
            {
                onError(BackendErrors.Raw(shortage ?? QVHelper.SafeStringCast(error) ?? ""));
                return;
            }
            FoundBlueprints.Confirm(call.Request);
            Answers.ReadStanding(told);
            Answers.Earnings.Read(told);
            if (proof is null || told.ContainsKey(proof))
                onSuccess(told);
            else
                onError(BackendErrors.NothingDue(fault));
        }), error =>
        {
            if (answer.Reason is Reason.DamagedRequest or Reason.OtherPrice or Reason.NotReached)
                PaidCalls.End(call); // the server has looked at it, so it has not counted
            else
                paidCalls.Pause(call);
            onError(isWatched && answer.Reason == Reason.NoAnswer ? BackendErrors.Localized("No answer to a payment") : error);
        }), call.Id, isWatched);
    }
}
