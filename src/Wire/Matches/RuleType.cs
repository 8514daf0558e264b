namespace Brinewake.Wire;

/// <summary>Who shoots next and how often. Stored and sent as its number.</summary>
public enum RuleType
{
    None = 0,
    Streak = 1,
    OneShot = 2,
    Chain = 3,
    Salvo = 4,
    TwoShot = 5,
    ThreeShot = 6,
    FourShot = 7,
    FiveShot = 8,
    SixShot = 9,
}
