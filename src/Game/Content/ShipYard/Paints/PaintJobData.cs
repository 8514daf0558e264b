using System.Globalization;

namespace Quarvel.Corvane;

/// <summary>A coat of paint for one kind of ship, and what it costs there.</summary>
public sealed record PaintJobData(UnitType UnitType, PaintJobCode Code)
{
    /// <summary>By the type of the ship.</summary>
    static IReadOnlyList<int> costOfShips = [650, 650, 250, 250, 50, 50, 500];

    /// <summary>What each kind of paint adds.</summary>
    static IReadOnlyList<int> costOfKinds = [0, 50, 150, 350, 350, 0, 350, 350, 350];

    public string ShortCode => Code.ToString();

    public Rgba MainColor => Coat.Of(Code)?.Main ?? Rgba.Black;
    public Rgba SecondaryColor => Coat.Of(Code)?.Second ?? Rgba.Black;

    /// <summary>In universal blueprints.</summary>
    public int CostInUniBlueprints => costOfShips.ElementAtOrDefault((int)UnitType) + costOfKinds.ElementAtOrDefault((int)Code.Type);

    /// <summary>The server may change each price.</summary>
    public static void ProcessCost(Record shop)
    {
        var told = new RecordReader(shop);
        costOfShips = told.List("paintByShip").ConvertAll(static cost => QVHelper.SafeIntCast(cost));
        costOfKinds = [.. costOfKinds.Select((cost, kind) => told.Part("paintByKind").Int($"{kind}", cost))];
    }

    /// <summary>What the server is told: "# 4002" is the third of the fourth family.</summary>
    public static string GetPaintJobId(PaintJobCode code) => code.Type == PaintJobType.Default
        ? "DFLT" : string.Create(CultureInfo.InvariantCulture, $"# {(int)code.Type}{code.Variant:000}");
}
