/*
 * Reports ships won or exchanged, adornments unlocked and tokens bought. For unlocking, the
 * currency picks the beginning of the event's name and the kind of adornment ends it; LogUnlocked
 * joins the two, or logs an error if the currency has no name. Ids travel as text in the invariant
 * culture, so they look the same on all devices.
 */
namespace Quarvel.Corvane.UserEvents;

/// <summary>Ships and adornments, and what the player pays with.</summary>
public sealed partial class Tracker
{
    /// <summary>
    /// The number owned is part of the event's name, so this also limits how many different events
    /// can arise.
    /// </summary>
    const int MostDailyBattlesShips = 7;

    /// <param name="location">Where the player has exchanged a ship of his fleet.</param>
    public void OnUnitChanged(string location) => LogAt("ShipChanged", location);

    /// <param name="owned">How many of them the player has now.</param>
    public void OnDailyBattlesShipClaimed(int owned)
    {
        // From 1 to 7 there is one event per number, such as DailyBattlesShipClaimed_3; 0 or 8
        // logs nothing.
        if (owned is >= 1 and <= MostDailyBattlesShips)
            Log(FormattableString.Invariant($"DailyBattlesShipClaimed_{owned}"));
    }

    /// <summary>Random placement had to begin anew.</summary>
    public void OnGridHackExecuted() => Log("GridHackExecuted");

    public void OnUnlockEmblemWithUniblueprints(int emblemId) => Log("UnlockWithUniBPs_Emblem", ("EmblemId", Name(emblemId)));

    /// <summary>
    /// Gold with type "Flag" and id 7 gives UnlockWithGold_Flag with the id "7". A currency not
    /// listed passes null, which LogUnlocked reports as an error.
    /// </summary>
    public void OnUnlockDecorationWithCurrency(CurrencyType currencyType, string type, int id) => LogUnlocked(currencyType, currencyType switch
    {
        CurrencyType.Gold => "UnlockWithGold_",
        CurrencyType.UniBlueprints => "UnlockWithUniBPs_",
        _ => null,
    }, type, id);

    /// <summary>
    /// Event rewards know event coins where decorations know blueprints; paying with blueprints
    /// here ends in the error log.
    /// </summary>
    public void OnUnlockEventRewardWithCurrency(CurrencyType currencyType, string type, int id) => LogUnlocked(currencyType, currencyType switch
    {
        CurrencyType.Gold => "UnlockWithGold_",
        CurrencyType.EventCoins => "UnlockWithEventCoins_",
        _ => null,
    }, type, id);

    public void OnUnlockPaintJobWithUniblueprints(string unitType, string paintJobId) =>
        Log("UnlockWithUniBPs_Color", ("Unit", unitType), ("colorId", paintJobId));

    public void OnPurchaseChangeCustomPortraitToken() => Log("PurchaseToken_ChangeCustomPortrait");
    public void OnPurchaseChangeUserNameToken() => Log("PurchaseToken_ChangeUserName");
    public void OnSoundpackDownloaded(string shortcode) => Log("SoundpackDownloaded", ("ShortCode", shortcode));

    void LogUnlocked(CurrencyType currency, string? name, string type, int id)
    {
        // Stands before the check of the name, so an unknown currency is not reported as an error
        // either until the tracker is initialised.
        if (!isInitialized)
            return;
        if (name is null)
            Host.Current.Log.Error($"Currency {currency} not tracked!");
        else
            Log(name + type, ("id", Name(id)));
    }

    static string Name(int id) => id.ToString(System.Globalization.CultureInfo.InvariantCulture);
}
