namespace Quarvel.Corvane;

/// <summary>The hit markers that exist. The first one stands in for those that this version does not know.</summary>
public sealed class HitMarkerResourceSettings
{
    public const string AssetName = "HitMarkerResourceSettings";

    public static HitMarkerResourceSettings? Instance => Host.Current.Assets.Load<HitMarkerResourceSettings>(AssetName);

    public required IReadOnlyList<HitMarkerResourceData> HitMarkerResourceData { get; init; }

    public HitMarkerResourceData? GetHitMarkerResourceData(int id) => HitMarkerResourceData.FirstOrDefault(marker => marker.Id == id);
    public ObjectTemplate GetHitMarkerResource(int id) => (GetHitMarkerResourceData(id) ?? HitMarkerResourceData[0]).TemplateHitMarker;

    /// <summary>What is for sale, the cheapest first.</summary>
    public List<HitMarkerResourceData> GetHitMarkersForShop() =>
        [.. HitMarkerResourceData.Where(static marker => marker.Id != HitMarkerData.DefaultId).OrderBy(static marker => marker.CostTier)];

    internal static HitMarkerResourceSettings Make()
    {
        return new HitMarkerResourceSettings
        {
            HitMarkerResourceData =
            [
                Marker(HitMarkerData.DefaultId, "hitMarker_cross", EventRewardCostTier.Tier1, static () => MarkerImages.Cross),
                Marker(1, "hitMarker_star", EventRewardCostTier.Tier2, static () => MarkerImages.Star),
                Marker(2, "hitMarker_ring", EventRewardCostTier.Tier1, static () => MarkerImages.Ring),
                Marker(3, "hitMarker_diamond", EventRewardCostTier.Tier3, static () => MarkerImages.Diamond),
                Marker(4, "hitMarker_anchor", EventRewardCostTier.Tier5, static () => MarkerImages.Anchor),
                Marker(5, "hitMarker_bolt", EventRewardCostTier.Tier8, static () => MarkerImages.Bolt),
            ],
        };

        static HitMarkerResourceData Marker(int id, string name, EventRewardCostTier tier, Func<Image> sign) =>
            new() { Id = id, LocalizationKey = name, CostTier = tier, TemplateHitMarker = MarkerTemplates.Hit(id, sign) };
    }
}
