namespace Quarvel.Corvane.Interface;

/// <summary>A look at the boards after a match, every ship on them that the player may see, and how his placement has fared.</summary>
public sealed class BoardsPanel : Panel
{
    Label stats = null!;
    SceneObject opponentBoard = null!;

    public required GameInterfaceManager Match { get; init; }

    public override void PopIn(Action? callback = null)
    {
        Match.ShowFinalBoards(true);
        ShowNotes();
        base.PopIn(callback);
    }

    public override void PopOut(Action? callback = null)
    {
        Match.ShowFinalBoards(false);
        base.PopOut(callback);
    }

    protected override void Build()
    {
        opponentBoard = Kit.Box(Owner, "Opponent's board");
        FleetSetupCover.Make(opponentBoard).InitAfterMatch();
        var side = Kit.Column(Owner, "Side");
        side.Get<Column>()!.Align = new(0.5f);
        stats = Kit.Note(side, align: TextAlign.Center, name: "Stats");
        stats.Tint = Look.Text;
        if (Player.MyPlayer?.PlayerData.FleetSetup is { } fleet && Profile.GetFleetSetup(fleet) is { } saved)
            stats.Text = $"<b>{Markup.Escape(saved.Title)}</b>\n{FleetSetupStats.Tell(saved)}";
        HideFleetSetupEnabledDisplay.Make(side);
        var row = Kit.Row(IsLandscape ? side : Owner, "Ways on");
        Kit.Box(Owner, "Size").Add(new FollowSize(default, size =>
        {
            var layout = Match.LayoutFor(size);
            side.Element!.PutInto(IsLandscape ? layout.Side : layout.Display);
            if (!IsLandscape)
                row.Element!.PutInto(layout.Foot);
            opponentBoard.Element!.PutInto(IsLandscape ? layout.Board2 : layout.Board1);
        }));
        if (!IsLandscape)
            Kit.SecondaryButton(row, "OTHER BOARD", ShowOtherBoard);
        Kit.PrimaryButton(row, "Windows/Back", GoBack);
    }

    void ShowOtherBoard()
    {
        Match.ShowOtherBoard();
        ShowNotes();
    }

    /// <summary>On a high screen each board has its own.</summary>
    void ShowNotes()
    {
        stats.Owner.Active = stats.Text.Length > 0 && Player.MyPlayer is { } own && Match.IsBoardVisible(own.PlayerId);
        opponentBoard.Active = Player.MyOpponent is { } opponent && Match.IsBoardVisible(opponent.PlayerId);
    }
}
