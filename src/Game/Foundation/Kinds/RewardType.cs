namespace Quarvel.Corvane;

/// <summary>What a milestone brings. Stored as its name.</summary>
public enum RewardType
{
    None = 0,
    Emblem = 1,
    Frame = 2,
    OuterFrame = 3,
    Nameplate = 4,
    UniBlueprints = 5,
    Gold = 6,
}
