namespace Brinewake.Wire;

/// <summary>A player's standing for finishing his matches. Stored and sent as its number.</summary>
public enum HonorState
{
    MostDishonorable = -2,
    Dishonorable = -1,
    Undefined = 0,
    Honorable = 1,
    MostHonorable = 2,
}
