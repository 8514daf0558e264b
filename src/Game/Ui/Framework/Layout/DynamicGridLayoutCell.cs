using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>Lets the cells of a grid share the element's width or height, once, when the screen starts.</summary>
public sealed class DynamicGridLayoutCell : Component
{
    GridLayout? grid;

    /// <summary>Shares out the width among the grid's columns; it comes before <see cref="ExpandHeight"/>.</summary>
    public bool ExpandWidth { get; init; }

    /// <summary>Shares out the height among <see cref="Rows"/>.</summary>
    public bool ExpandHeight { get; init; }
    public int Rows { get; init; } = 1;

    /// <summary>Keeps the cells square, as large as all of them have room.</summary>
    public bool ForceSquare { get; init; }

    public Vector2 CellSize => grid?.CellSize ?? Vector2.Zero;

    protected override void Started()
    {
        grid = Owner.Get<GridLayout>();
        if (grid is null)
        {
            Host.Current.Log.Error("There's no grid layout group component!");
            return;
        }
        if (!ExpandWidth && !ExpandHeight)
            return;
        Canvas.LayOutAll();
        var lines = Math.Max(1, ExpandWidth ? grid.Columns : Rows);
        var others = Owner.Children.Count / (float)lines;
        var room = Owner.Element!.Size - (grid.Spacing * (lines - 1)) - new Vector2(grid.Padding.X + grid.Padding.Z, grid.Padding.Y + grid.Padding.W);
        var shares = ExpandWidth ? new Vector2(room.X / lines, room.Y / others) : new Vector2(room.X / others, room.Y / lines);
        grid.CellSize = ForceSquare ? new Vector2(Math.Min(shares.X, shares.Y))
            : ExpandWidth ? grid.CellSize with { X = shares.X }
            : grid.CellSize with { Y = shares.Y };
        Owner.Element.RequestLayout();
    }
}
