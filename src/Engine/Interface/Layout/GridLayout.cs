using System.Numerics;

namespace Brinewake.Engine;

/// <summary>Children in cells of one size, row by row from the upper left.</summary>
public sealed class GridLayout : Arranger, IMeasured
{
    readonly List<Element> parts = [];

    public Vector2 CellSize { get; set => Set(ref field, value); } = new(100);
    public Vector2 Spacing { get; set => Set(ref field, value); }

    /// <summary>A fixed count of columns; 0 takes as many as fit.</summary>
    public int Columns { get; set => Set(ref field, value); }

    /// <summary>A fixed count of rows, which as many columns share as are needed; 0 leaves it to the columns.</summary>
    public int Rows { get; set => Set(ref field, value); }

    /// <summary>Widens the cells until they fill the row, keeping their height.</summary>
    public bool Fills { get; set => Set(ref field, value); }

    public float MinWidth => Fills ? 0 : CellSize.X;
    public float PreferredWidth => ((FixedColumns ?? Math.Max(1, Collect())) * (CellSize.X + Spacing.X)) - Spacing.X;

    public float PreferredHeight(float width)
    {
        var (cell, columns) = Cells(width);
        var rows = (Collect() + columns - 1) / columns;
        return Math.Max(0, (rows * (cell.Y + Spacing.Y)) - Spacing.Y);
    }

    protected internal override void Arrange(Element element)
    {
        var size = element.Size;
        var (cell, columns) = Cells(size.X);
        var count = Collect();
        for (var i = 0; i < count; i++)
        {
            var at = new Vector2(i % columns * (cell.X + Spacing.X), size.Y - (i / columns * (cell.Y + Spacing.Y)) - cell.Y);
            parts[i].PutInto(new Area(at.X, at.Y, cell.X, cell.Y));
            parts[i].Told ??= new Wishes(); // what stands in the cells has no say in their size
        }
    }

    int Collect()
    {
        parts.Clear();
        foreach (var child in Owner.Children)
        {
            if (Measure.TakesPart(child))
                parts.Add(child.Element!);
        }
        return parts.Count;
    }

    int? FixedColumns => Columns > 0 ? Columns : Rows > 0 ? Math.Max(1, (Collect() + Rows - 1) / Rows) : null;

    (Vector2 Cell, int Columns) Cells(float width)
    {
        var columns = FixedColumns ?? Math.Max(1, (int)((width + Spacing.X + 0.01f) / (CellSize.X + Spacing.X)));
        if (!Fills)
            return (CellSize, columns);
        return (new Vector2((width - (Spacing.X * (columns - 1))) / columns, CellSize.Y), columns);
    }
}
