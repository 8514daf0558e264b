namespace Brinewake.Wire;

/// <summary>Kind of a ship. Stored and sent as its number.</summary>
public enum UnitType
{
    Battleship = 0,
    Carrier = 1,
    Cruiser = 2,
    Submarine = 3,
    Destroyer = 4,
    PatrolBoat = 5,
    SeaFortress = 6,
}
