using System.Numerics;

namespace Quarvel.Corvane.Tests.Battle;

public sealed class AimingTests : BoardTest
{
    readonly Grid board;

    public AimingTests()
    {
        StartMatch(GameType.SinglePlayer, rules: RuleType.SixShot);
        Screens.MakeCaptain = null;
        StepUntil(static () => Manager.currentGameState == GameState.Player1Turn, 10, "the player's turn");
        board = Screens.gridPlayer2;
        Look(board);
        new SceneObject("Reticle", board.Owner).Add(new ReticleController());
        board.SetShootingActive(true);
    }

    [Fact]
    public void The_shot_falls_where_the_finger_is_lifted()
    {
        Host.Touches.Down(0, PixelOf(board, 3, 4));
        Step();
        Assert.True(ReticleController.isInAction);
        Host.Touches.Move(0, PixelOf(board, 5.4f, 3.6f));
        Step();
        Assert.Equal(100, board.FreeTiles());
        Host.Touches.Up(0, PixelOf(board, 5.4f, 3.6f));
        Step();
        Assert.Equal([new Vector2(5, 4)], Shots);
        Assert.False(ReticleController.isInAction);

        // The same tile is not shot at twice, and water beside the board is no target.
        TapAt(PixelOf(board, 5, 4));
        Drag(PixelOf(board, 8, 8), PixelOf(board, 10.5f, 8));
        Assert.Single(Shots);
    }

    [Fact]
    public void Nothing_falls_after_two_fingers_behind_a_window_or_while_the_reticle_travels()
    {
        Host.Touches.Down(0, PixelOf(board, 3, 4));
        Host.Touches.Down(1, PixelOf(board, 6, 4));
        Step();
        Host.Touches.Up(1, PixelOf(board, 6, 4));
        Host.Touches.Up(0, PixelOf(board, 3, 4));
        Step();
        var arrived = false;
        board.AnimateReticuleMoveTo(board.GetTile(new Vector2(2, 7))!, () => arrived = true);
        TapAt(PixelOf(board, 1, 1));
        Assert.False(arrived);
        StepUntil(() => arrived, 3, "the reticle has arrived");
        AddInterface();
        ErrorWindow.ShowWindow("Stop");
        TapAt(PixelOf(board, 1, 1));
        Assert.Empty(Shots);
        WindowManager.KillAllWindows();
        TapAt(PixelOf(board, 1, 1));
        Assert.Single(Shots);
    }

    IEnumerable<Vector2> Shots => board.tiles.Where(static tile => tile.gridMarker.Alive() is not null).Select(static tile => tile.gridPosition);
}
