/*
 * Drives ship placement through simulated touches and checks both the tiles that result and the
 * order of the events raised on the way. A touch is turned into a pixel from board coordinates,
 * the game is stepped so that it notices the change, and the ship's events land in one shared
 * list. The constructor prepares a board with a standard fleet for each test, since xUnit makes a
 * new instance for each one. Tests clear the list when only the events of the next gesture matter.
 */
namespace Quarvel.Corvane.Tests.Battle;

public sealed class PlacingByHandTests : BoardTest
{
    readonly List<string> told = [];
    readonly Grid board;
    readonly BattleUnit cruiser;

    public PlacingByHandTests()
    {
        board = MakeBoard(FleetSetup.StandardDefault());
        board.MayMove = BattleStage.MayMove;
        cruiser = board.GetBattleUnitInGrid(UnitType.Cruiser, 0)!;
        // Placing has to be switched on before the ships answer to touches, and the step at the
        // end lets the board settle before the first one.
        board.SetPlacingActive(true);
        BattleUnit.OnUnitTouched += _ => told.Add("touched");
        BattleUnit.OnUnitChosen += _ => told.Add("chosen");
        BattleUnit.OnUnitPickedUp += _ => told.Add("picked up");
        BattleUnit.OnUnitFinishedPlacing += _ => told.Add("placed");
        BattleUnit.OnUnitDropped += _ => told.Add("dropped");
        BattleUnit.OnUnitRotated += _ => told.Add("turned");
        Step();
    }

    [Fact]
    public void A_finger_drags_a_ship_onto_whole_tiles_and_a_tap_turns_it()
    {
        // The finger travels 2.3 columns and -4.4 rows, which is rounded to 2 and -4. The cruiser
        // therefore goes from 3/6-3/9 to 5/2-5/5.
        Drag(PixelOf(board, 3, 8), PixelOf(board, 5.3f, 3.6f));
        Assert.Equal("5/2 5/3 5/4 5/5", TilesOf(cruiser));
        Assert.Equal(["touched", "picked up", "placed", "dropped"], told);
        Assert.True(board.LastValidFleetSetup!.CompareIsSame(board.GetFleetSetup()));

        told.Clear();
        // The cruiser is still the chosen ship after the drag, so a single tap turns it. Tile 5/4
        // stays covered as the pivot.
        TapAt(PixelOf(board, 5, 4));
        Assert.Equal("7/4 6/4 5/4 4/4", TilesOf(cruiser));
        Step();
        Assert.Equal(["touched", "turned", "placed"], told);

        // The first tap on another ship only chooses it; beyond the edge a ship stays on the board.
        var destroyer = board.GetBattleUnitInGrid(UnitType.Destroyer, 0)!;
        // The finger ends at column 14, but the ship stops at column 9. The drag also makes the
        // destroyer the chosen ship, which is why the next tap on the cruiser does not turn it.
        Drag(PixelOf(board, 6, 8), PixelOf(board, 14, 5));
        Assert.Equal("9/4 9/5 9/6", TilesOf(destroyer));
        TapAt(PixelOf(board, 5, 4));
        Assert.Equal("7/4 6/4 5/4 4/4", TilesOf(cruiser));
        told.Clear();
        TapAt(PixelOf(board, 9, 5));
        Assert.Equal(["touched", "chosen"], told);
        // Turned about 9/5 the destroyer would reach column 10, so it is pushed one column back
        // and covers 9/5 to 7/5.
        TapAt(PixelOf(board, 9, 5));
        Assert.Equal("9/5 8/5 7/5", TilesOf(destroyer));
    }

    [Fact]
    public void A_ship_on_another_turns_red_until_it_has_room()
    {
        var carrier = board.GetBattleUnitInGrid(UnitType.Carrier, 0)!;
        Drag(PixelOf(board, 3, 8), PixelOf(board, 1, 7));
        // Both ships of a collision count as invalid, not just the one that was moved.
        Assert.Equal([carrier, cruiser], board.GetInvalidSetupUnits());
        Assert.Equal((true, false), (IsRed(carrier), IsRed(board.GetBattleUnitInGrid(UnitType.Battleship, 0)!)));
        Drag(PixelOf(board, 1, 5), PixelOf(board, 6, 3));
        Assert.Equal((false, true), (IsRed(carrier), board.IsCurrentSetupValid()));

        // A sprite that is missing or inactive counts as not red; otherwise a green share below
        // one half decides.
        static bool IsRed(BattleUnit unit) => unit.Owner.Find("Sprite") is { Active: true } flat && flat.Get<Sprite>()!.Tint.G < 0.5f;
    }

    [Fact]
    public void Two_fingers_drag_one_ship_and_none_moves_behind_a_window()
    {
        var (first, second) = (PixelOf(board, 3, 8), PixelOf(board, 6, 8));
        Host.Touches.Down(0, first);
        Host.Touches.Down(1, second);
        Step();
        Host.Touches.Move(0, PixelOf(board, 3, 4));
        Host.Touches.Move(1, PixelOf(board, 6, 4));
        Step();
        // The second finger is lifted first, which must not drop the ship held by the first one.
        // The destroyer under it stays at 6/7 to 6/9.
        Host.Touches.Up(1, PixelOf(board, 6, 4));
        Host.Touches.Up(0, PixelOf(board, 3, 4));
        Step();
        Assert.Equal(["3/2 3/3 3/4 3/5", "6/7 6/8 6/9"], new[] { cruiser, board.GetBattleUnitInGrid(UnitType.Destroyer, 0)! }.Select(TilesOf));
        // An open window swallows the tap completely: not even the touch is reported.
        ErrorWindow.ShowWindow("Stop");
        told.Clear();
        TapAt(PixelOf(board, 3, 4));
        Assert.Empty(told);
    }

    [Fact]
    public void A_ship_that_is_let_go_behind_a_window_leaves_the_hand_free()
    {
        Host.Touches.Down(0, PixelOf(board, 3, 8));
        Step();
        Host.Touches.Move(0, PixelOf(board, 3, 4));
        Step();
        // The window opens in the middle of a drag. Letting go must still place and drop the ship,
        // because a unit left in the static DraggedUnit would keep the hand occupied.
        ErrorWindow.ShowWindow("Stop");
        Step();
        Host.Touches.Up(0, PixelOf(board, 3, 4));
        Step();
        Assert.Equal(["touched", "picked up", "placed", "dropped"], told);
        Assert.Null(BattleUnit.DraggedUnit);
    }
}
