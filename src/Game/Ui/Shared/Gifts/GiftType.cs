namespace Quarvel.Corvane.Interface;

/// <summary>What may be in a gift.</summary>
public enum GiftType
{
    None = 0,
    Emblem = 1,
    UniBlueprints = 2,
    Gold = 3,
}
