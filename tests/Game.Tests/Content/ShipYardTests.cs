using System.Numerics;

namespace Quarvel.Corvane.Tests;

public class ShipYardTests
{
    const int PixelsPerCell = 20;

    /// <summary>Each kind with its cells as (column, row) from the anchor, rows growing downwards.</summary>
    public static TheoryData<UnitType, string> Kinds => new()
    {
        { UnitType.Battleship, "0,-2 0,-1 0,0 0,1 0,2" },
        { UnitType.Cruiser, "0,-2 0,-1 0,0 0,1" },
        { UnitType.Destroyer, "0,-1 0,0 0,1" },
        { UnitType.PatrolBoat, "0,-1 0,0" },
        { UnitType.SeaFortress, "0,0" },
        { UnitType.Carrier, "0,-1 0,0 0,1 0,2 1,0 1,1" },
        { UnitType.Submarine, "0,-1 0,0 0,1 1,0" },
    };

    [Theory]
    [MemberData(nameof(Kinds))]
    public void Every_design_shows_in_all_its_cells_and_in_no_other(UnitType unit, string cells)
    {
        foreach (var design in DesignsOf(unit))
        {
            var ship = ShipYard.Build(design);
            Assert.InRange(ship.TriangleCount, 100, 1999);
            var seen = SeenFromAbove(ship);
            for (var row = -3; row <= 3; row++)
            {
                for (var column = -1; column <= 2; column++)
                {
                    var covered = Covered(seen, column, row);
                    if (cells.Split(' ').Contains($"{column},{row}"))
                        Assert.True(covered > 0.15, $"{design} covers {covered:P0} of its cell {column},{row}");
                    else
                        Assert.True(covered < 0.02, $"{design} covers {covered:P0} of the strange cell {column},{row}");
                }
            }
        }
    }

    [Fact]
    public void No_two_designs_look_alike_from_above()
    {
        foreach (var unit in Enum.GetValues<UnitType>().Where(unit => unit != UnitType.SeaFortress))
        {
            var pictures = DesignsOf(unit).Select(static design => (Design: design, Picture: SeenFromAbove(ShipYard.Build(design)))).ToArray();
            foreach (var (one, other) in pictures.SelectMany((one, i) => pictures.Skip(i + 1).Select(other => (one, other))))
                Assert.True(Difference(one.Picture, other.Picture) > 12, $"{one.Design} and {other.Design}");
        }
    }

    /// <summary>There is only one sea fortress, whatever the fleet.</summary>
    static IEnumerable<ShipDesign> DesignsOf(UnitType unit) => ShipDesign.All.Where(design => design.Unit == unit);

    static Bitmap SeenFromAbove(ShipModel ship)
    {
        var photograph = new Photograph(5 * PixelsPerCell, 7 * PixelsPerCell, PixelsPerCell, Matrix4x4.CreateTranslation(-0.5f, 0, 0));
        foreach (var (mesh, pose) in ship.Pieces)
            photograph.Add(mesh, pose);
        return photograph.Develop();
    }

    static double Covered(Bitmap seen, int column, int row)
    {
        var (left, top) = ((int)((column + 1.5) * PixelsPerCell), (row + 3) * PixelsPerCell);
        var sum = 0;
        for (var y = 0; y < PixelsPerCell; y++)
        {
            for (var x = 0; x < PixelsPerCell; x++)
                sum += seen.Pixels[((((top + y) * seen.Width) + left + x) * 4) + 3];
        }
        return sum / 255.0 / (PixelsPerCell * PixelsPerCell);
    }

    /// <summary>The mean difference of a colour channel where either ship is, out of 255.</summary>
    static double Difference(Bitmap one, Bitmap other)
    {
        double sum = 0, places = 0;
        for (var i = 0; i < one.Pixels.Length; i += 4)
        {
            if (one.Pixels[i + 3] + other.Pixels[i + 3] == 0)
                continue;
            places += 3;
            for (var channel = 0; channel < 3; channel++)
                sum += Math.Abs(one.Pixels[i + channel] - other.Pixels[i + channel]);
        }
        return sum / places;
    }
}
