using System.Globalization;

namespace Quarvel.Corvane;

/// <summary>A coat of paint for one kind of ship, and what it costs there.</summary>
public sealed record PaintJobData(UnitType UnitType, PaintJobCode Code)
{
    public string ShortCode => Code.ToString();

    public Rgba MainColor => Coat.Of(Code)?.Main ?? Rgba.Black;
    public Rgba SecondaryColor => Coat.Of(Code)?.Second ?? Rgba.Black;

    /// <summary>In universal blueprints.</summary>
    public int CostInUniBlueprints => CostOfShip + CostOfFamily;

    /// <summary>What the server is told: "# 4002" is the third of the fourth family.</summary>
    public static string GetPaintJobId(PaintJobCode code) => code.Type == PaintJobType.Default
        ? "DFLT" : string.Create(CultureInfo.InvariantCulture, $"# {(int)code.Type}{code.Variant:000}");

    int CostOfShip => UnitType switch
    {
        UnitType.Battleship or UnitType.Carrier => 650,
        UnitType.Cruiser or UnitType.Submarine => 250,
        UnitType.Destroyer or UnitType.PatrolBoat => 50,
        _ => 500,
    };

    int CostOfFamily => Code.Type switch
    {
        PaintJobType.Plastic => 50,
        PaintJobType.PlasticLine => 150,
        PaintJobType.Realistic or PaintJobType.Camouflage or PaintJobType.Flower or PaintJobType.Metal or PaintJobType.Wood => 350,
        _ => 0,
    };
}
