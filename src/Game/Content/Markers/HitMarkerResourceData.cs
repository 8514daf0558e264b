namespace Quarvel.Corvane;

/// <summary>A hit marker that players can choose. Everybody owns the one with the id 0.</summary>
public sealed class HitMarkerResourceData
{
    public int id { get; init; }

    /// <summary>What is placed on a tile that was hit.</summary>
    public required ObjectTemplate templateHitMarker { get; init; }
    public string localizationCategory { get; init; } = "Custom";
    public required string localizationKey { get; init; }

    /// <summary>Stands behind the name.</summary>
    public string? suffix { get; init; }
    public EventRewardCostTier costTier { get; init; }

    public string LocalizedName
    {
        get
        {
            var name = QVHelper.GetLocalizedString(localizationKey, localizationCategory);
            return string.IsNullOrEmpty(suffix) ? name : $"{name} {suffix}";
        }
    }
}
