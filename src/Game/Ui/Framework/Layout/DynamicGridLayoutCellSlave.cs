namespace Quarvel.Corvane.Interface;

/// <summary>Gives a grid the cells that another one has worked out.</summary>
public sealed class DynamicGridLayoutCellSlave : Component
{
    public required DynamicGridLayoutCell Master { get; init; }

    protected override void Started()
    {
        if (Owner.Get<GridLayout>() is not { } grid)
            return;
        grid.CellSize = Master.CellSize;
        Owner.Element!.RequestLayout();
    }
}
