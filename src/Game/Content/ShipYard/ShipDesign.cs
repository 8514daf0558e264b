namespace Quarvel.Corvane;

/// <summary>
/// Which ship is meant: with number 0 a nation's usual one of its kind, otherwise a special one. Without paint it wears its nation's own.
/// </summary>
public readonly record struct ShipDesign(UnitType Unit, FleetType Fleet, int Id = 0, PaintJobCode Paint = default)
{
    /// <summary>The fleet's name with the kind's, as the keys of its models and pictures carry them.</summary>
    public string Name => (Unit == UnitType.SeaFortress ? FleetType.Neutral : Fleet).ToString() + Unit + (Id > 0 ? $"-{Id}" : "") +
        (Paint == default ? "" : $"-{Paint}");

    /// <summary>Whether our yard can build it. The catalogue may hold others.</summary>
    public bool IsOurs => Id == 0 || SpecialShip.All.Select(static ship => ship.Design).Contains(this with { Paint = default });

    /// <summary>How a ship of a fleet looks.</summary>
    public static ShipDesign Of(Record unit) =>
        new ShipDesign(UnitRecord.UnitTypeOf(unit), UnitRecord.FleetTypeOf(unit), UnitRecord.UniqueIdOf(unit))
            .In(PaintJobCode.Read(UnitRecord.PaintJobOf(unit)));

    /// <summary>The same ship in another coat. One that nobody knows leaves it in its nation's own.</summary>
    public ShipDesign In(PaintJobCode paint) => this with { Paint = paint.IsKnown ? paint : default };

    /// <summary>All that the ship yard can build.</summary>
    public static IEnumerable<ShipDesign> All => Enum.GetValues<UnitType>()
        .SelectMany(static unit => unit == UnitType.SeaFortress ? [FleetType.Neutral] : Enum.GetValues<FleetType>(),
            static (unit, fleet) => new ShipDesign(unit, fleet))
        .Concat(SpecialShip.All.Select(static ship => ship.Design));
}
