namespace Quarvel.Corvane.Interface;

/// <summary>A placement in miniature: a small sea with a mark for each covered cell, in the colour of its kind of ship.</summary>
public sealed class FleetSetupPattern : Visual
{
    const int Size = 10;
    static readonly Rgba water = Rgba.Parse("#0F4A66");

    public required FleetSetup Fleet { get; init; }

    public static Rgba GetColorForUnitClass(UnitType type) => type switch
    {
        UnitType.Carrier => new(0, 1, 1),
        UnitType.Cruiser => new(1, 0.92156863f, 0.015686275f),
        UnitType.Submarine => new(1, 0, 0),
        UnitType.Destroyer => new(0, 1, 0),
        UnitType.PatrolBoat => new(1, 0, 1),
        _ => Rgba.White,
    };

    protected override void Paint(Painter painter, Area area)
    {
        Fill(area, water);
        var cell = area.Width / Size;
        for (var i = 1; i < Size; i++)
        {
            Fill(new Area(area.X + (i * cell), area.Y, 0.7f, area.Height), Look.Foam.WithAlpha(0.25f));
            Fill(new Area(area.X, area.Y + (i * cell), area.Width, 0.7f), Look.Foam.WithAlpha(0.25f));
        }
        foreach (var unit in Fleet.ListUnits)
        {
            var (x, y) = UnitRecord.AnchorOf(unit);
            var quarters = ((int)UnitRecord.RotationOf(unit) / 90) & 3;
            foreach (var part in ShipShape.CellsOf(UnitRecord.UnitTypeOf(unit)))
            {
                var (right, down) = ShipShape.Turned(part, quarters);
                var place = new Area(area.X + ((x + right) * cell), area.Top - ((y + down + 1) * cell), cell, cell);
                Fill(place.Grown(-0.6f), GetColorForUnitClass(UnitRecord.UnitTypeOf(unit)));
            }
        }

        void Fill(Area place, Rgba color) => painter.Quad(null, new Area(0, 0, 1, 1), place, color);
    }
}
