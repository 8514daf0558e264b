namespace Quarvel.Corvane;

/// <summary>What one ship has learned in a match, for the results.</summary>
public sealed class UnitExperienceProgressData(Blueprint blueprint, bool isPassive = false)
{
    public Blueprint Blueprint { get; } = blueprint;

    /// <summary>Whether it stayed in port.</summary>
    public bool IsPassive { get; } = isPassive;

    /// <summary>The level before the first gain of the match; -1 until there is one.</summary>
    public int PreviousLevel { get; set; } = -1;
    public int Level { get; set; }
    public int XPProgress { get; set; }
    public int InstantXPBonus { get; set; }

    /// <summary>The coats of paint that came with its new levels.</summary>
    public List<string> RewardShortCodes { get; } = [];
    public bool IsLevelUp => PreviousLevel < Level;
}
