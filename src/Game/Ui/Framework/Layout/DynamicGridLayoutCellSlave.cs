namespace Quarvel.Corvane.Interface;

/// <summary>Gives a grid the cells that another one has worked out.</summary>
public sealed class DynamicGridLayoutCellSlave : Component
{
    public required DynamicGridLayoutCell master { get; init; }

    protected override void Started()
    {
        if (Owner.Get<GridLayout>() is not { } grid)
            return;
        grid.CellSize = master.CellSize;
        Owner.Element!.RequestLayout();
    }
}
