namespace Quarvel.Corvane;

/// <summary>
/// What was paid for while the game ended, or its line broke, before it heard of it. The money may have been the player's last, so he could
/// not wish for it again: it becomes his with the next login.
/// </summary>
public static class LeftPurchases
{
    public static void Take()
    {
        foreach (var left in BAASManager.Instance.FindLeftPurchases())
        {
            BAASManager.Instance.FindPayment(left, paid =>
            {
                if (paid > 0)
                    Receive(left.Request, paid);
            });
        }
    }

    static void Receive(Record wish, int paid)
    {
        if (wish.ContainsKey("ut"))
            Complete(new Blueprint(UnitRecord.UnitTypeOf(wish), UnitRecord.FleetTypeOf(wish)), paid);
        var isForGold = CurrencyId.Gold.Equals(wish.GetValueOrDefault("currency"));
        foreach (var ware in new RecordReader(wish).List("decorations").ConvertAll(static ware => new RecordReader(Json.AsRecord(ware))))
            FindAdornment(ware)?.Claim(isForGold ? DurableOwnType.PurchasedWithGold : DurableOwnType.PurchasedWithUniBlueprints);
        if (wish.ContainsKey("eventReward"))
            FindReward(new RecordReader(wish).Part("eventReward"))?.Claim();
        BAASManager.SynchronizeDecorations();
        BAASManager.RaiseEvent_LocalDataUpdated();
    }

    static void Complete(Blueprint ship, int plans)
    {
        var owned = Profile.UpdateBlueprint(ship, plans);
        if (owned.IsCompleted)
            owned.State = BlueprintState.Unlocked;
        Profile.Instance.Blueprints.Save();
    }

    /// <summary>Milestones bring the same kinds, by the same names.</summary>
    static IDecoration? FindAdornment(RecordReader ware) => Enum.TryParse<RewardType>(ware.Text("type"), out var kind)
        ? new RewardExperienceMilestoneData(0, kind, Id: ware.Int("id", 0)).Adornment : null;

    static IEventReward? FindReward(RecordReader ware) => ware.Text("type") == AdornmentDesign.HitMarker
        ? HitMarkerReward.ForSale.Find(marker => marker.Id == ware.Int("id", 0))
        : PlayerPlateEffectIndex.Instance.GetData(ware.Int("id", 0));
}
