/*
 * Checks the board itself: finding tiles, counting markers, spreading loot and the shake after a
 * hit. Each test makes its own board without a match. An expected error is announced before the
 * call that logs it.
 */
using System.Numerics;

namespace Quarvel.Corvane.Tests.Battle;

public sealed class BoardTests : BoardTest
{
    [Fact]
    public void Tiles_are_found_by_column_and_row_and_none_lies_outside()
    {
        var board = MakeBoard();
        // Tiles lie row by row, so index 73 on a board of ten is column 3, row 7.
        Assert.Equal((100, new Vector2(3, 7)), (board.Tiles.Count, board.Tiles[73].GridPosition));
        Assert.Same(board.Tiles[9], board.GetTile(9.7f, 0));
        // The overload with two numbers cuts the fraction off toward zero, so 9.7 is column 9 and
        // -0.5 is column 0. The one with a vector refuses the same -0.5.
        Assert.Same(board.Tiles[0], board.GetTile(-0.5f, 0));
        Assert.Null(board.GetTile(new Vector2(-0.5f, 0)));
        ExpectError("[Grid] GetTile(10,0) is out of bounds for gridSize 10 on grid 'Grid 1'.");
        Assert.Null(board.GetTile(10, 0));
        ExpectError("[Grid] Tile ( (3.00, 12.00) not found!");
        // A place that is not found is logged and left out of the list; no null stands in for it.
        Assert.Equal([board.Tiles[0], board.Tiles[99]], board.GetTiles([Vector2.Zero, new Vector2(3, 12), new Vector2(9)]));
        Assert.Same(board, Grid.GetGridForPlayerNumber(1));
        ExpectError("Grid for player 2 not found!");
        Assert.Null(Grid.GetGridForPlayerNumber(2));
    }

    [Fact]
    public void Markers_count_as_shots_unless_the_water_was_given_away()
    {
        var board = MakeBoard();
        GridMarker.SetHitMarker(board.Tiles[0], null, animate: false);
        GridMarker.SetMissMarker(board.Tiles[1], animate: false, statisticsRelated: true);
        GridMarker.SetMissMarker(board.Tiles[2], animate: false, statisticsRelated: false);
        GridMarker.SetTargetMarker(board.Tiles[3], animate: false, statisticsRelated: true);
        var first = board.Tiles[1].GridMarker;
        // Tile 1 already has a miss marker, and that same object becomes the hit. Four tiles are
        // therefore taken, which leaves 96 free, including the one whose miss is kept out of the
        // statistics.
        GridMarker.SetHitMarker(board.Tiles[1], null, animate: false);
        Assert.Same(first, board.Tiles[1].GridMarker);
        Assert.Equal(new GridMarkerCountResult(3, 1, 1), board.GetGridMarkerCount());
        Assert.Equal(96, board.FreeTiles());
        // This marker stands on tile 1, so removing it from tile 2 changes nothing. The next call
        // frees one tile: 97, not 98.
        first!.RemoveFromPosition(board.Tiles[2]);
        first.RemoveFromPosition(board.Tiles[1]);
        Assert.Equal((97, true), (board.FreeTiles(), board.Tiles[1].IsPlain()));
        // The reset takes the markers away but leaves this mark, so tile 1 is not plain afterwards
        // while tile 0 is.
        board.Tiles[1].SetMarked();
        board.ResetTiles();
        Assert.Equal((100, false, true), (board.FreeTiles(), board.Tiles[1].IsPlain(), board.Tiles[0].IsPlain()));
    }

    [Fact]
    public void Loot_drifts_beside_no_ship_and_a_new_spreading_takes_the_old_one_away()
    {
        Profile.SetCurrentRuleSetExtensionKeepDistanceIsEnabled(true);
        var board = MakeBoard(FleetSetup.RussianDefault());
        board.PlaceFleetRandom();
        // The places are drawn at random, so one run would prove little.
        for (var run = 0; run < 20; run++)
        {
            board.ResetLoot();
            for (var index = 0; index < 3; index++)
                board.AddSingleLoot(index);
            Assert.Equal([0, 1, 2], board.AllLoot.Select(static loot => loot.Tier));
            // Comparing the board's list with what the tiles hold shows that no loot of the
            // previous run is left on a tile.
            Assert.Equal(board.AllLoot.ToHashSet(), board.Tiles.Select(static tile => tile.Loot).OfType<Loot>().ToHashSet());
            Assert.DoesNotContain(
                board.AllLoot, loot => RSExtensionKeepDistance.IsTileSurroundedByOtherUnits(board.GetTile(loot.Position)!, null, board));
            // The amount is ten per tier plus 10, 15 or 20, so tier 2 gives 30, 35 or 40.
            Assert.All(board.AllLoot, static loot => Assert.Contains(loot.Amount - (10 * loot.Tier), new[] { 10, 15, 20 }));
        }
    }

    [Theory]
    [InlineData(DisplaySettings.High, true)]
    [InlineData(DisplaySettings.Low, false)]
    public void A_shot_shakes_the_board_for_a_moment(DisplaySettings display, bool moves)
    {
        Options.GameOptions.DisplaySettings = display;
        var board = MakeBoard();
        var lines = new SceneObject("Lines", board.Owner).Add(new LineGrid(10));
        board.SetVectorGrid(lines);
        // A start angle other than zero shows that the shake returns to the board's own rotation
        // and not simply to 0.
        board.StartLocalRotation = new Vector3(0, 0, 90);
        board.Pose.Angles = board.StartLocalRotation;
        board.AnimateVectorGridImpactOnHit(board.Tiles[44]);
        Step(seconds: 0.1);
        Assert.Equal((moves, moves), (lines.Owner.Active, MathF.Abs(board.Pose.Angles.Z - 90) > 0.01f));
        Step(seconds: 1);
        Assert.Equal(90, board.Pose.Angles.Z, 0.001f);
    }

    [Fact]
    public void A_full_board_takes_no_loot()
    {
        var board = MakeBoard();
        Assert.All(board.Tiles, tile => tile.Loot = new Loot(tile.GridPosition, 1, UnitType.Cruiser, FleetType.UK, LootType.Grid));
        ExpectError("[Grid] AddSingleLoot: no valid tile found after 500 attempts on grid 'Grid 1'. Loot index 2 skipped.");
        Assert.Null(board.AddSingleLoot(2));
        // Loot set directly on a tile blocks it but does not enter the board's list, which stays
        // empty when the search gives up.
        Assert.Empty(board.GetLoot());
    }
}
