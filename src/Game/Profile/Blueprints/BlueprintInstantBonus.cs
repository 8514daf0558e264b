namespace Quarvel.Corvane;

/// <summary>The plans that come at once for watching an advertisement.</summary>
public static class BlueprintInstantBonus
{
    public static int BonusInstantSingle { get; set; } = 10;
    public static int BonusInstantMultiple { get; set; } = 15;
}
