using System.Numerics;

namespace Brinewake.Engine;

/// <summary>Children in cells of one size, row by row from the upper left.</summary>
public sealed class GridLayout : Arranger, IMeasured
{
    readonly List<Element> parts = [];

    public Vector2 CellSize { get; set => Set(ref field, value); } = new(100);
    public Vector2 Spacing { get; set => Set(ref field, value); }

    /// <summary>Left, lower, right and upper margin.</summary>
    public Vector4 Padding { get; set => Set(ref field, value); }

    /// <summary>A fixed count of columns; 0 takes as many as fit.</summary>
    public int Columns { get; set => Set(ref field, value); }

    /// <summary>A fixed count of rows, which as many columns share as are needed; 0 leaves it to the columns.</summary>
    public int Rows { get; set => Set(ref field, value); }

    /// <summary>Widens the cells until they fill the row, keeping their height.</summary>
    public bool Fills { get; set => Set(ref field, value); }

    /// <summary>Keeps the cells' proportions when they are widened.</summary>
    public bool KeepsAspect { get; set => Set(ref field, value); }
    public Vector2 Align { get; set => Set(ref field, value); } = new(0, 1);

    public float MinWidth => Fills ? Padding.X + Padding.Z : CellSize.X + Padding.X + Padding.Z;
    public float PreferredWidth => Padding.X + Padding.Z + ((FixedColumns ?? Math.Max(1, Collect())) * (CellSize.X + Spacing.X)) - Spacing.X;

    public float PreferredHeight(float width)
    {
        var (cell, columns) = Cells(width);
        var rows = (Collect() + columns - 1) / columns;
        return Padding.Y + Padding.W + Math.Max(0, (rows * (cell.Y + Spacing.Y)) - Spacing.Y);
    }

    protected internal override void Arrange(Element element)
    {
        var size = element.Size;
        var (cell, columns) = Cells(size.X);
        var count = Collect();
        var rows = (count + columns - 1) / columns;
        var used = new Vector2(Math.Min(columns, Math.Max(1, count)), rows) * (cell + Spacing) - Spacing;
        var free = size - new Vector2(Padding.X + Padding.Z, Padding.Y + Padding.W) - used;
        var left = Padding.X + (free.X * Align.X);
        var top = size.Y - Padding.W - (free.Y * (1 - Align.Y));
        for (var i = 0; i < count; i++)
        {
            var at = new Vector2(left + (i % columns * (cell.X + Spacing.X)), top - (i / columns * (cell.Y + Spacing.Y)) - cell.Y);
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
        var room = width - Padding.X - Padding.Z;
        var columns = FixedColumns ?? Math.Max(1, (int)((room + Spacing.X + 0.01f) / (CellSize.X + Spacing.X)));
        if (!Fills)
            return (CellSize, columns);
        var wide = (room - (Spacing.X * (columns - 1))) / columns;
        return (new Vector2(wide, KeepsAspect ? CellSize.Y * wide / CellSize.X : CellSize.Y), columns);
    }
}
