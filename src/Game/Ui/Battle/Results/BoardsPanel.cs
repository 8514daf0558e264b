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
        var row = Kit.Row(Owner, "Ways on");
        Kit.Box(Owner, "Size").Add(new FollowSize(default, size =>
        {
            var layout = MatchLayout.Of(size, IsLandscape);
            row.Element!.PutInto(IsLandscape ? layout.Side : layout.Foot);
        }));
        if (!IsLandscape)
            Kit.SecondaryButton(row, "OTHER BOARD", Match.ShowOtherBoard);
        Kit.PrimaryButton(row, "Windows/Back", GoBack);
    }
}
