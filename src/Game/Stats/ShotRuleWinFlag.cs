namespace Quarvel.Corvane;

/// <summary>The rules by which a player has won; those with several shots count as one. Stored as its number.</summary>
[Flags]
public enum ShotRuleWinFlag
{
    None = 0,
    Streak = 1,
    OneShot = 2,
    Chain = 4,
    Salvo = 8,
    MultiShot = 16,
    All = Streak | OneShot | Chain | Salvo | MultiShot,
}
