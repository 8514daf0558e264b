namespace Brinewake.Wire;

/// <summary>Pays for the plans that a ship lacks.</summary>
public sealed record UnlockShip(long RequestedBlueprints, int Ut = 0, int Ft = 0, string? Unit = null) : Finds, ICall<Spent>
{
    public static string Name => "UnlockShipWithFreeBlueprints";
}
