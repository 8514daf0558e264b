namespace Brinewake.Wire;

/// <summary>The laurel around a portrait. Stored and sent as its number.</summary>
public enum LaurelType
{
    None = 0,
    Champion = 1,
    WeeklyWinner = 2,
}
