/*
 * Exercises how a board accepts, corrects, judges and restores fleets. Ships are placed at random,
 * from a stored setup or one by one, and the tests then read back the tiles under each ship and
 * the board's own verdict on the setup. The distance rule is shared state outside the board, so a
 * test that depends on it switches it on itself before asking for a verdict. The last tests hand
 * over fleets that cannot stand: a local board falls back to the default fleet, while a match
 * against a peer is broken off.
 */
using System.Numerics;

namespace Quarvel.Corvane.Tests.Battle;

public sealed class PlacementTests : BoardTest
{
    [Theory]
    [InlineData(FleetSetupType.Standard, 24, 10)]
    [InlineData(FleetSetupType.Classic, 17, 10)]
    [InlineData(FleetSetupType.Russian, 20, 10)]
    [InlineData(FleetSetupType.Russian, 20, 15)]
    public void Random_fleets_keep_all_rules(FleetSetupType composition, int cells, int size)
    {
        // Must be on before the first placement, because the neighbour check below demands a free
        // tile around each ship, corners included.
        Profile.SetCurrentRuleSetExtensionKeepDistanceIsEnabled(true);
        var board = MakeBoard(FleetSetup.DefaultFleetSetup(composition), size);
        var seen = new HashSet<uint>();
        for (var run = 0; run < 200; run++)
        {
            board.PlaceFleetRandom();
            // Reads the tiles from the ships' connectors, not from the board. A connector that
            // found no tile would fail here with a null reference.
            var tiles = board.Owner.GetAllInTree<BattleUnit>().ConvertAll(
                static unit => unit.Connectors.Select(static cell => cell.ConnectedTile!.GridPosition).ToArray());
            // Two ships on one tile would make the distinct count smaller than the fleet's total,
            // for example 23 instead of 24.
            Assert.Equal(cells, tiles.SelectMany(static ship => ship).Distinct().Count());
            // The arrays are compared by reference, which only keeps a ship from being measured
            // against itself. A difference of at most 1 on both axes means overlap, side contact
            // or corner contact.
            Assert.DoesNotContain(tiles, ship => tiles.Exists(other => other != ship && Array.Exists(other, theirs => Array.Exists(ship, own =>
                Math.Abs(own.X - theirs.X) <= 1 && Math.Abs(own.Y - theirs.Y) <= 1))));
            Assert.True(board.IsCurrentSetupValid());
            seen.Add(board.LastValidFleetSetup!.Hash);
        }
        // With 200 runs a few setups may repeat by chance, but a generator that keeps returning to
        // the same ones would fall short of 190.
        Assert.True(seen.Count > 190);
    }

    /// <summary>
    /// Tiles are written as x/y in connector order, so the text pins the rotation as well as the
    /// place. A battleship asked for at 9/9 and turned once is shifted until it ends at 9/9 and
    /// covers 5/9 to 9/9. The submarine at 4/4 fits already and keeps its place.
    /// </summary>
    [Theory]
    [InlineData(UnitType.Battleship, 0, 0, 0, "0/0 0/1 0/2 0/3 0/4")]
    [InlineData(UnitType.Battleship, 9, 9, 1, "5/9 6/9 7/9 8/9 9/9")]
    [InlineData(UnitType.Carrier, 9, 9, 0, "8/6 8/7 8/8 8/9 9/7 9/8")]
    [InlineData(UnitType.Carrier, 9, 0, 3, "9/0 8/0 7/0 6/0 8/1 7/1")]
    [InlineData(UnitType.Submarine, 4, 4, 2, "4/5 4/4 4/3 3/4")]
    public void A_ship_at_the_edge_is_pulled_back_onto_the_board(UnitType type, int x, int y, int quarters, string tiles)
    {
        var board = MakeBoard();
        var unit = Put(board, Ship(type, 5, 5)).Single();
        board.PlaceUnit(unit, new Vector2(x, y), quarters * 90, keepInBounds: true);
        Assert.Equal(tiles, TilesOf(unit));
        Assert.True(board.IsCurrentSetupValid());
    }

    [Fact]
    public void Ships_that_share_a_tile_touch_or_stick_out_break_the_rules()
    {
        var board = MakeBoard();
        var ships = Put(
            board, Ship(UnitType.Cruiser, 3, 3), Ship(UnitType.PatrolBoat, 3, 4), Ship(UnitType.Destroyer, 7, 0), Ship(UnitType.SeaFortress, 9, 9));
        // The dash is a connector without a tile: the destroyer reaches one tile to each side of
        // 7/0, and 7/-1 does not exist.
        Assert.Equal("- 7/0 7/1", TilesOf(ships[2]));
        // Only the fortress stands correctly. The cruiser and the patrol boat share 3/4, and the
        // destroyer sticks out.
        Assert.Equal(ships[..3], board.GetInvalidSetupUnits());
        Assert.True(board.IsTileDoubleUsed());

        // A corner is near enough to break the distance.
        board.PlaceUnit(ships[1], new Vector2(4, 6), 0, keepInBounds: false);
        board.PlaceUnit(ships[2], new Vector2(7, 1), 0, keepInBounds: false);
        Assert.Equal((true, false), (board.IsCurrentSetupValid(), board.IsTileDoubleUsed()));
        // Nothing is moved here, so the verdict changes through the rule alone: 3/4 of the cruiser
        // and 4/5 of the patrol boat meet at a corner. One row further down, the boat starts at
        // 4/6 and is far enough away.
        RSExtensionKeepDistance.IsEnabled = true;
        Assert.Equal(ships[..2], board.GetInvalidSetupUnits());
        board.PlaceUnit(ships[1], new Vector2(4, 7), 0, keepInBounds: false);
        Assert.True(board.IsCurrentSetupValid());
    }

    [Fact]
    public void A_placement_is_taken_back_and_moved_onto_the_same_ships()
    {
        var board = MakeBoard(FleetSetup.ClassicDefault());
        Profile.SetCurrentFleetSetupType(FleetSetupType.Classic);
        var valid = board.LastValidFleetSetup!;
        var second = board.GetBattleUnitInGrid(UnitType.Destroyer, 2)!;
        Assert.Equal("3/7 3/8 3/9", TilesOf(second));
        board.PlaceUnit(second, new Vector2(2, 8), 0, keepInBounds: false);
        board.CheckGridRuleCompliance();
        // Checking an invalid setup must leave the stored one untouched, down to the same object,
        // or there would be nothing to go back to.
        Assert.Same(valid, board.LastValidFleetSetup);
        board.PlaceFleetWithLastValidSetup();
        // The variable still holds the ship fetched before the move, so restoring has to move
        // existing ships and not create new ones.
        Assert.Equal("3/7 3/8 3/9", TilesOf(second));

        // A copy of the present state: it must not follow the ship that is moved next, or the
        // comparison afterwards could not turn false.
        var seen = board.GetFleetSetup();
        Assert.True(board.IsSetupOccupationSame(seen));
        Assert.True(seen.CompareIsSame(valid));
        board.PlaceUnit(second, new Vector2(7, 4), 90, keepInBounds: false);
        Assert.False(board.IsSetupOccupationSame(seen));
        board.DeleteCurrentFleet();
        Assert.All(board.Tiles, static tile => Assert.Equal(0, tile.UnitCount()));
    }

    [Fact]
    public void A_fleet_that_cannot_stand_gives_way_to_the_default_one()
    {
        var lost = FleetSetup.StandardDefault();
        // Two ways to be unusable: a column far beyond a board of ten, and a fleet with one ship
        // too few.
        lost.ListUnits[2]["x"] = "40";
        var incomplete = FleetSetup.RussianDefault();
        incomplete.ListUnits.RemoveAt(0);
        var told = 0;
        FleetSetup.ReplacedByDefault += () => told++;
        ExpectError("Setting default units");
        foreach (var fleet in new[] { lost, incomplete })
        {
            var board = MakeBoard(fleet);
            Assert.True(board.GetFleetSetup().CompareUnitsHaveSameFleetSetupType(FleetSetup.DefaultFleetSetup(fleet.FleetSetupType)));
            Assert.True(board.IsCurrentSetupValid());
            board.Owner.Destroy();
        }
        // One notice for each of the two fleets, so a replacement is reported once and not for
        // each ship in it.
        Assert.Equal(2, told);
        ExpectError("no tile found!");
        // Row 10 lies just below the last row, 9, so the ship itself is refused and null is
        // returned instead of a unit without tiles.
        Assert.Null(BattleUnit.CreateUnitFromSetupData(Ship(UnitType.Cruiser, 4, 10), MakeBoard()));
    }

    /// <summary>His device goes on with the ships that it has sent: other ones here would make two different matches.</summary>
    [Fact]
    public void A_peers_fleet_that_cannot_stand_ends_the_match()
    {
        // The peer is player 2, with the same impossible column as above. Here no default fleet
        // steps in, and the player sees an error instead of a match.
        var setup = GameSetup.Create();
        (setup.GameType, setup.RuleType, setup.FleetSetupType) = (GameType.SinglePlayer, RuleType.Streak, FleetSetupType.Standard);
        var fleet = FleetSetup.StandardDefault();
        fleet.ListUnits[2]["x"] = "40";
        (setup.Player1Data, setup.Player2Data) = (Profile.GetPlayerData(), new HumanPlayerData { FleetSetup = fleet });
        ExpectError("The opponent's fleet cannot stand on his board.");
        Enter(setup);
        Assert.Equal("The match could not be started.", Screens.ShownError);
        Step(seconds: 1);
    }
}
