namespace Quarvel.Corvane;

/// <summary>More plans in each find while it lasts.</summary>
public static class BlueprintBonus
{
    public static bool IsBonusActive => false;
    public static int Bonus => 0;
}
