namespace Quarvel.Corvane;

/// <summary>The cells of a ship turned one way, counted from the upper left corner of its rectangle.</summary>
public sealed record ShipPattern(int Width, int Height, (int X, int Y)[] Cells)
{
    static readonly ShipPattern[][] all = [.. Enum.GetValues<UnitType>().Where(static type => (int)type >= 0).Order().Select(MakeAll)];

    /// <summary>All four turns. Those of a straight ship are alike in pairs, so each way counts the same.</summary>
    public static IReadOnlyList<ShipPattern> Of(UnitType type) => all[(int)type];

    static ShipPattern[] MakeAll(UnitType type) => [.. Enumerable.Range(0, 4).Select(quarters =>
    {
        var (left, up, right, down) = ShipShape.Reach(type, quarters);
        return new ShipPattern(right - left + 1, down - up + 1, [.. ShipShape.CellsOf(type).Select(cell =>
        {
            var (x, y) = ShipShape.Turned(cell, quarters);
            return (x - left, y - up);
        })]);
    })];
}
