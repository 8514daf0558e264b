namespace Quarvel.Corvane.Interface;

public sealed partial class GameInterfaceManager
{
    int activeBoard = 1;
    int boardInSetup;
    bool areBoardsShown;
    bool isSalvo;

    /// <summary>On a high screen there is room for one board: the one at which somebody shoots.</summary>
    public void SetActiveGrid(int gridNumber)
    {
        activeBoard = gridNumber;
        buttonView.SetTitle(Texts.Of(gridNumber == 1 ? "ENEMY SEA" : "MY SEA"));
        ArrangeBoards();
    }

    public void SetSplitView(int playerNumber) { }
    public void DisableSplitView() => buttonView.Owner.Active = false;
    public void SetBackgroundColor(Player player) => gameHUD.ShowTurnOf(player);

    public void ShowOpponentView(bool show)
    {
        areBoardsShown |= show;
        ArrangeBoards();
    }

    public void SetBoardForFleetSetup(int gridNumber, bool isSetup)
    {
        boardInSetup = isSetup ? gridNumber : 0;
        ArrangeBoards();
    }

    public void EnableShipPlacing(int gridNumber, bool enable) => stage.Board(gridNumber).SetPlacingActive(enable);
    public void EnableShootingForGrid(int gridNumber, bool enable) => stage.Board(gridNumber).SetShootingActive(enable);
    public void SetUnitsVisibilityOnGrid(int gridNumber, bool visible) => stage.Board(gridNumber).SetUnitVisibility(visible);

    public void SetUnitPlacingShadow(int playerNumber, bool visible) =>
        PlayerOf(playerNumber).ListUnits.ForEach(unit => unit.EnablePlacingShadow(visible));

    public void SetUnitAnimations(int playerNumber, bool visible) => PlayerOf(playerNumber).ListUnits.ForEach(unit => unit.EnableAnimations(visible));

    public void ResetUnitsVisualState()
    {
        stage.Board(1).ResetUnitsVisualState();
        stage.Board(2).ResetUnitsVisualState();
    }

    public void ShowSalvoView(bool show) => isSalvo = show;

    public void AttachReticle(int gridNumber)
    {
        ReticleController.AttachToGrid(stage.Board(gridNumber));
        if (isSalvo && !IsLandscape)
            SetActiveGrid(gridNumber);
    }

    public void MoveReticle(Tile target, Action arrived)
    {
        ReticleController.AttachToGrid(target.Grid);
        target.Grid.AnimateReticuleMoveTo(target, arrived);
    }

    void ShowBoards(bool show)
    {
        areBoardsShown = show;
        ArrangeBoards();
    }

    void ArrangeBoards()
    {
        for (var number = 1; number <= 2; number++)
        {
            var frame = boardInSetup == number ? Get<FleetSetupPanel>().BoardFrame : IsBoardVisible(number) ? boardFrames[number - 1] : null;
            stage.Show(number, frame?.Element, slides: boardInSetup == 0 && !IsLandscape);
        }
        foreach (var frame in boardFrames)
            frame.Active = gameHUD.Owner.Active && IsInPlace(frame);
    }

    bool IsBoardVisible(int number) => boardInSetup == 0 && areBoardsShown && (IsLandscape || number == activeBoard);
    bool IsInPlace(SceneObject frame) => boardInSetup == 0 && (IsLandscape || ReferenceEquals(frame, boardFrames[activeBoard - 1]));
}
