namespace Quarvel.Corvane;

/// <summary>Families of paint. Stored and sent as their number, within the code of a coat.</summary>
public enum PaintJobType
{
    None = 0,
    Plastic = 1,
    PlasticLine = 2,
    Realistic = 3,
    Camouflage = 4,
    Metallic = 5,
    Flower = 6,
    Metal = 7,
    Wood = 8,
    Default = 4096,
}
