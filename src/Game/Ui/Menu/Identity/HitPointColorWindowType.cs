namespace Quarvel.Corvane.Interface;

public enum HitPointColorWindowType
{
    /// <summary>The color on ships that still float.</summary>
    ActiveHitPointColor,

    /// <summary>The color on ships that have sunk.</summary>
    InactiveHitPointColor,

    /// <summary>The mark itself.</summary>
    HitPointType,
}
