/*
 * Checks aiming by touch on the opponent's board and the reticle's own travel. The constructor
 * starts a match and waits for the player's turn, then puts camera and reticle on the board; the
 * tests send touches at pixels computed from tile places and step the game so that they are read.
 * Shots are recognised by the markers left on the tiles.
 */
using System.Numerics;

namespace Quarvel.Corvane.Tests.Battle;

public sealed class AimingTests : BoardTest
{
    readonly Grid board;

    public AimingTests()
    {
        StartMatch(GameType.SinglePlayer, rules: RuleType.SixShot);
        Screens.MakeCaptain = null;
        StepUntil(static () => Manager.CurrentGameState == GameState.Player1Turn, 10, "the player's turn");
        board = Screens.GridPlayer2;
        Look(board);
        new SceneObject("Reticle", board.Owner).Add(new ReticleController());
        board.SetShootingActive(true);
    }

    [Fact]
    public void The_shot_falls_where_the_finger_is_lifted()
    {
        Host.Touches.Down(0, PixelOf(board, 3, 4));
        Step();
        Assert.True(ReticleController.IsInAction);
        Host.Touches.Move(0, PixelOf(board, 5.4f, 3.6f));
        Step();
        // While the finger is down nothing is fired, so all 100 tiles are free. On lifting, 5.4
        // and 3.6 go to the nearest tile, column 5 and row 4.
        Assert.Equal(100, board.FreeTiles());
        Host.Touches.Up(0, PixelOf(board, 5.4f, 3.6f));
        Step();
        Assert.Equal([new Vector2(5, 4)], Shots);
        Assert.False(ReticleController.IsInAction);

        // The same tile is not shot at twice, and water beside the board is no target.
        TapAt(PixelOf(board, 5, 4));
        // The last column is 9 and its edge lies at 9.5, so 10.5 is beyond the board.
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
        ErrorWindow.ShowWindow("Stop");
        TapAt(PixelOf(board, 1, 1));
        Assert.Empty(Shots);
        WindowManager.KillAllWindows();
        // The same tap now fires, which proves that the window and the travelling reticle had held
        // it back, not the place.
        TapAt(PixelOf(board, 1, 1));
        Assert.Single(Shots);
    }

    /// <summary>
    /// The corner is farthest in each direction: from column 2 it is 9, and from 5 it is 0, as 5
    /// steps are more than 4.
    /// </summary>
    [Theory]
    [InlineData(2, 7, 9, 0)]
    [InlineData(5, 5, 0, 0)]
    [InlineData(1, 4, 9, 9)]
    [InlineData(8, 0, 0, 9)]
    public void The_reticle_comes_from_the_farthest_corner_and_a_new_order_lets_the_last_one_arrive(int x, int y, int fromX, int fromY)
    {
        var arrived = new List<string>();
        var target = board.GetTile(new Vector2(x, y))!;
        board.AnimateReticuleMoveTo(board.Tiles[44], () => arrived.Add("first"));
        board.AnimateReticuleMoveTo(target, () => arrived.Add("second"));
        // The first callback runs inside the second order, without a step between, so a caller
        // waiting for it is not left hanging.
        Assert.Equal(["first"], arrived);
        Assert.Equal(board.GetTile(new Vector2(fromX, fromY)), Marked);
        StepUntil(() => arrived.Count == 2, 3, "the reticle has arrived");
        Assert.Equal(target, Marked);
        Assert.Equal((false, false), (ReticleController.IsInAction, ReticleController.IsAnimationRunning));
    }

    /// <summary>
    /// The reticle is two bars: the column bar gives the X and the row bar the Y of the marked
    /// tile.
    /// </summary>
    Tile Marked => board.NearestTile(new Vector2(Find("Reticle/Column").Pose.Position.X, Find("Reticle/Row").Pose.Position.Y));

    IEnumerable<Vector2> Shots => board.Tiles.Where(static tile => tile.GridMarker.Alive() is not null).Select(static tile => tile.GridPosition);
}
