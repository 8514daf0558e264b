namespace Brinewake.Engine;

/// <summary>The cuts of the one type family that the interface uses. Each has its italics.</summary>
public enum Font
{
    Light,
    Regular,
    SemiBold,
    Bold,
    ExtraBold,
    SemiCondensed,
    SemiCondensedSemiBold,
    SemiCondensedBold,
    CondensedLight,
    Condensed,
    CondensedSemiBold,
    CondensedBold,
    CondensedExtraBold,
}
