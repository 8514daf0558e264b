using System.Numerics;

namespace Brinewake.Wire;

/// <summary>
/// The cells that each kind of ship covers, from its anchor, rows growing downwards and the bow up. Explosions follow this order.
/// </summary>
public static class ShipShape
{
    static readonly (int X, int Y)[][] cells =
    [
        [(0, -2), (0, -1), (0, 0), (0, 1), (0, 2)],
        [(0, -1), (0, 0), (0, 1), (0, 2), (1, 0), (1, 1)],
        [(0, -2), (0, -1), (0, 0), (0, 1)],
        [(0, -1), (0, 0), (0, 1), (1, 0)],
        [(0, -1), (0, 0), (0, 1)],
        [(0, -1), (0, 0)],
        [(0, 0)],
    ];

    public static IReadOnlyList<(int X, int Y)> CellsOf(UnitType type) => cells[(int)type];

    /// <summary>How often a ship is turned counter-clockwise by a quarter.</summary>
    public static int QuartersOf(float degrees) => ((int)MathF.Round(degrees / 90) % 4 + 4) % 4;

    /// <summary>A cell after the ship was turned counter-clockwise by quarters.</summary>
    public static (int X, int Y) Turned((int X, int Y) cell, int quarters) => (quarters & 3) switch
    {
        1 => (cell.Y, -cell.X),
        2 => (-cell.X, -cell.Y),
        3 => (-cell.Y, cell.X),
        _ => cell,
    };

    /// <summary>How far the turned ship reaches from its anchor: left, up, right and down, in cells.</summary>
    public static (int Left, int Up, int Right, int Down) Reach(UnitType type, int quarters)
    {
        int left = 0, up = 0, right = 0, down = 0;
        foreach (var cell in cells[(int)type])
        {
            var (x, y) = Turned(cell, quarters);
            (left, up, right, down) = (Math.Min(left, x), Math.Min(up, y), Math.Max(right, x), Math.Max(down, y));
        }
        return (left, up, right, down);
    }

    /// <summary>The middle of the ship's rectangle, relative to its anchor, in board units with y upwards.</summary>
    public static Vector2 Middle(UnitType type)
    {
        var (left, up, right, down) = Reach(type, 0);
        return new Vector2(left + right, -(up + down)) / 2;
    }

    public static Vector2 Size(UnitType type)
    {
        var (left, up, right, down) = Reach(type, 0);
        return new Vector2(right - left + 1, down - up + 1);
    }
}
