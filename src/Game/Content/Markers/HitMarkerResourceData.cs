namespace Quarvel.Corvane;

/// <summary>A hit marker that players can choose. Everybody owns the one with the id 0.</summary>
public sealed class HitMarkerResourceData
{
    public int Id { get; init; }

    /// <summary>What is placed on a tile that was hit.</summary>
    public required ObjectTemplate TemplateHitMarker { get; init; }

    /// <summary>Its sign alone, for screens.</summary>
    public required Func<Image> Sign { get; init; }
    public string LocalizationCategory { get; init; } = "Custom";
    public required string LocalizationKey { get; init; }

    /// <summary>Stands behind the name.</summary>
    public string? Suffix { get; init; }
    public EventRewardCostTier CostTier { get; init; }
    public int CostInEventCoins => EventRewardCost.GetEventRewardCost(CostTier);

    public string LocalizedName
    {
        get
        {
            var name = Texts.Of($"{LocalizationCategory}/{LocalizationKey}");
            return string.IsNullOrEmpty(Suffix) ? name : $"{name} {Suffix}";
        }
    }
}
