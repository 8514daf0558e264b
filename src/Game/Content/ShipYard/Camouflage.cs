namespace Quarvel.Corvane;

/// <summary>How a fleet paints its hulls and decks.</summary>
public enum Camouflage
{
    None,
    DarkEnds,
    BowStripes,
    Dazzle,
    Patches,
}
