/*
 * Wraps a hit marker's resource data as an event reward, priced in event coins. ForSale wraps the
 * shop's markers anew at each call and is empty while there are no settings.
 */
namespace Quarvel.Corvane;

/// <summary>A mark for hits as something to buy.</summary>
public sealed class HitMarkerReward(HitMarkerResourceData marker) : IEventReward
{
    /// <summary>The cheapest first.</summary>
    public static List<IEventReward> ForSale =>
        HitMarkerResourceSettings.Instance?.GetHitMarkersForShop().ConvertAll<IEventReward>(static marker => new HitMarkerReward(marker)) ?? [];

    public int Id => marker.Id;
    public bool IsHitPoint => true;
    public bool IsPlayerPlateEffect => false;
    public int CategoryId => 0;
    public string Type => "HitMarker";
    public string Title => marker.LocalizedName;
    public int Cost => marker.CostInEventCoins;
    public bool IsAlreadyPurchased => Profile.Instance.HitMarkers.Has(Id);

    /// <summary>
    /// Hands the profile only the marker's number, the same one that IsAlreadyPurchased asks for.
    /// </summary>
    public void Claim() => Profile.Instance.HitMarkers.Add(new HitMarkerData(Id));
}
