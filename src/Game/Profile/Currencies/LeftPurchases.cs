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
                    Receive(left, paid);
            });
        }
    }

    static void Receive(PaidCall left, int paid)
    {
        if (left.Script == UnlockShip.Name)
        {
            var ship = left.ReadRequest<UnlockShip>();
            Complete(new Blueprint((UnitType)ship.Ut, (FleetType)ship.Ft), paid);
        }
        else if (left.Script == UnlockPaintJob.Name)
            PaintJobPurchase.Receive(left.ReadRequest<UnlockPaintJob>());
        else if (left.Script == UnlockDecorations.Name)
        {
            var wish = left.ReadRequest<UnlockDecorations>();
            var own = wish.Currency == CurrencyId.Gold ? DurableOwnType.PurchasedWithGold : DurableOwnType.PurchasedWithUniBlueprints;
            foreach (var ware in wish.Decorations)
                FindAdornment(ware)?.Claim(own);
        }
        else
            FindReward(left.ReadRequest<UnlockEventReward>().EventReward)?.Claim();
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
    static IDecoration? FindAdornment(Ware ware) => Enum.TryParse<RewardType>(ware.Type, out var kind)
        ? new RewardExperienceMilestoneData(0, kind, Id: ware.Id).Adornment : null;

    static IEventReward? FindReward(Ware ware) => ware.Type == AdornmentDesign.HitMarker
        ? HitMarkerReward.ForSale.Find(marker => marker.Id == ware.Id)
        : PlayerPlateEffectIndex.Instance.GetData(ware.Id);
}
