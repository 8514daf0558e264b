/*
 * Turns the built-in adornments of the kind HitMarker into the list of markers, and finds entries
 * of it by id. Make builds the list, Instance gets it from the assets under AssetName, and the
 * look-ups work on that one list. Its order matters: the first entry supplies the template for ids
 * that are not in it.
 */
namespace Quarvel.Corvane;

/// <summary>The hit markers that exist. The first one stands in for those that this version does not know.</summary>
public sealed class HitMarkerResourceSettings
{
    public const string AssetName = "HitMarkerResourceSettings";

    /// <summary>
    /// Can be null, so callers have to check before they look anything up.
    /// </summary>
    public static HitMarkerResourceSettings? Instance => Host.Current.Assets.Load<HitMarkerResourceSettings>(AssetName);

    public required IReadOnlyList<HitMarkerResourceData> HitMarkerResourceData { get; init; }

    /// <summary>
    /// Gives null for an unknown id, and the earlier entry if two share one. Callers that need
    /// something to place use GetHitMarkerResource instead.
    /// </summary>
    public HitMarkerResourceData? GetHitMarkerResourceData(int id) => HitMarkerResourceData.FirstOrDefault(marker => marker.Id == id);
    /// <summary>
    /// Needs at least one entry in the list, since the fallback reads place 0.
    /// </summary>
    public ObjectTemplate GetHitMarkerResource(int id) => (GetHitMarkerResourceData(id) ?? HitMarkerResourceData[0]).TemplateHitMarker;

    /// <summary>What is for sale, the cheapest first.</summary>
    public List<HitMarkerResourceData> GetHitMarkersForShop() =>
        [.. HitMarkerResourceData.Where(static marker => marker.Id != HitMarkerData.DefaultId).OrderBy(static marker => marker.CostInEventCoins)];

    /// <summary>
    /// Tiers of designs count from 1 and cost tiers from 0, so Tier 1 becomes the cost tier with
    /// the value 0. A design drawn as "star" gets the text key "hitMarker_star". Sign is a
    /// function, so SignOf runs when somebody asks for the picture.
    /// </summary>
    internal static HitMarkerResourceSettings Make() => new()
    {
        HitMarkerResourceData =
        [
            .. AdornmentList.BuiltIn.Adornments.Where(static design => design.Kind == AdornmentDesign.HitMarker).Select(static design =>
                new HitMarkerResourceData
                {
                    Id = design.Id, LocalizationKey = "hitMarker_" + design.Drawing, CostTier = (EventRewardCostTier)(design.Tier - 1),
                    TemplateHitMarker = MarkerTemplates.Hit(design.Id, () => SignOf(design.Drawing)),
                    Sign = () => SignOf(design.Drawing),
                }),
        ],
    };

    /// <summary>
    /// A drawing that is null or not listed gets the cross, so a new adornment shows that until it
    /// has a case here.
    /// </summary>
    static Image SignOf(string? drawing) => drawing switch
    {
        "star" => MarkerImages.Star,
        "ring" => MarkerImages.Ring,
        "diamond" => MarkerImages.Diamond,
        "anchor" => MarkerImages.Anchor,
        "bolt" => MarkerImages.Bolt,
        _ => MarkerImages.Cross,
    };
}
