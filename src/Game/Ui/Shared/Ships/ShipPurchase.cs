namespace Quarvel.Corvane.Interface;

/// <summary>Completes a ship with universal blueprints, wherever the player sees it.</summary>
public static class ShipPurchase
{
    static (UnitType, FleetType, int)? seen;

    /// <summary>A ship is the player's now, wherever he has bought her.</summary>
    public static event Action? Completed;

    /// <summary>Whether the player can have the ship at once.</summary>
    public static bool IsWithinReach(Blueprint ship) =>
        ship is { IsCompleted: false, IsUnique: false } && FreeBlueprintCurrency.Amount >= ship.RemainingBlueprints;

    /// <summary>Of all ships that the player can have at once, the one that he has come nearest to.</summary>
    public static Blueprint? Nearest => FindNearest(static _ => true);

    /// <summary>The same, until he has looked at her.</summary>
    public static Blueprint? NewWithinReach => Nearest is { } ship && ship.Key != seen ? ship : null;

    /// <summary>The nearest of some.</summary>
    public static Blueprint? FindNearest(Func<Blueprint, bool> isMeant) => Blueprint.GetAllBlueprints().Where(IsWithinReach).Where(isMeant)
        .OrderByDescending(static ship => ship.DisplayAmount / (float)ship.MaxAmount).ThenByDescending(static ship => ship.MaxAmount)
        .FirstOrDefault();

    public static void MarkSeen(Blueprint ship)
    {
        if (NewWithinReach?.IsSameShip(ship) != true)
            return;
        seen = ship.Key;
        BadgeController.ForceUpdateBadges();
    }

    /// <param name="completed">Hears of the ship when it is the player's.</param>
    public static void Ask(Blueprint ship, Action<Blueprint> completed)
    {
        Tracker.Instance.OnCustomButton("UniBlueprints", "Blueprint");
        TextWindow.ShowWindow(
            $"{ship.GetLocalizedUnitTypeName()}, {ship.GetLocalizedFleetTypeName()}",
            Texts.Of("Windows/Do you want to spend {amount} uniblueprints to unlock this ship?", ("amount", ship.RemainingBlueprints)),
            [new TextButtonData(Texts.Of("COMPLETE"), () => Buy(ship, completed))], priority: WindowPriority.Alert);
    }

    static void Buy(Blueprint ship, Action<Blueprint> completed)
    {
        ProgressIndicatorWindow.ShowWindowPleaseWait(null, null);
        BAASManager.Instance.UnlockBlueprintWithFreeBlueprints(
            ship,
            consumed =>
            {
                if (consumed <= 0)
                {
                    ProgressIndicatorWindow.Close(instantly: true);
                    ErrorWindow.ShowWindow(Texts.Of("System/You don't have enough free blueprints!"));
                    return;
                }
                var before = ship.GetCopy();
                var owned = Profile.UpdateBlueprint(ship, consumed);
                // The player looks at it.
                owned.State = BlueprintState.UnlockedAndWatched;
                Profile.Instance.Blueprints.Save();
                // A list behind the wait comes back with the ship complete.
                ProgressIndicatorWindow.Close(instantly: true);
                SoundManager.PlayPurchaseWithFreeBlueprints();
                completed(owned);
                Completed?.Invoke();
                WonShipWindow.ShowWindow(before, consumed);
            },
            static error =>
            {
                ProgressIndicatorWindow.Close(instantly: true);
                ErrorWindow.ShowWindow(error, null);
            });
    }
}
