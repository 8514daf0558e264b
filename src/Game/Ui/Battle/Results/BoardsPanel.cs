namespace Quarvel.Corvane.Interface;

/// <summary>A look at the boards after a match, every ship on them.</summary>
public sealed class BoardsPanel : Panel
{
    public required GameInterfaceManager Match { get; init; }

    public override void PopIn(Action? callback = null)
    {
        Match.ShowFinalBoards(true);
        base.PopIn(callback);
    }

    public override void PopOut(Action? callback = null)
    {
        Match.ShowFinalBoards(false);
        base.PopOut(callback);
    }

    protected override void Build()
    {
        var row = Kit.Row(Kit.Box(Owner, "Foot"));
        row.Parent!.Element!.Place(new(0.5f, 0), new(0.5f, 0), new(0.5f, 0), new(0, Look.Margin), new(300, Look.ButtonHeight));
        if (!IsLandscape)
            Kit.SecondaryButton(row, "OTHER BOARD", Match.ShowOtherBoard);
        Kit.PrimaryButton(row, "Windows/Back", GoBack);
    }
}
