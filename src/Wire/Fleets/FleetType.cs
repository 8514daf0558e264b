namespace Brinewake.Wire;

/// <summary>The national look of a ship. Stored and sent as its number.</summary>
public enum FleetType
{
    Neutral = 0,
    German = 1,
    US = 2,
    UK = 3,
    French = 4,
    Mexican = 5,
    Spanish = 6,
    Turkish = 7,
    Italian = 8,
    Polish = 9,
    Russian = 10,
    Japanese = 11,
    Brazil = 12,
    Indian = 13,
}
