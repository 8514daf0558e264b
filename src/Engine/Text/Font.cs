namespace Brinewake.Engine;

/// <summary>The cuts of the one type family that the interface uses.</summary>
public enum Font
{
    Light,
    Regular,
    SemiBold,
    Bold,
    ExtraBold,
    CondensedLight,
    Condensed,
    CondensedSemiBold,
    CondensedBold,
    CondensedExtraBold,
}
