/*
 * Checks how the computer captain chooses his tiles without letting a match run on. Both tests
 * start a match, mark tiles on the player's own board by hand and then ask the opponent's Ai for a
 * target. As the shots bypass the match, hits and sinkings are told to the captain directly
 * through OnShotHit and OnUnitDestroyed.
 */
using System.Numerics;

namespace Quarvel.Corvane.Tests.Match;

public sealed class OpponentTests : MatchTest
{
    [Theory]
    [InlineData(Difficulty.Medium)]
    [InlineData(Difficulty.Hard)]
    public void A_hunter_stays_on_a_ship_until_it_sinks(Difficulty difficulty)
    {
        RemoteConfigManager.WonGamesUntilEasyAiStopsLosing = 0;
        StartMatch(GameType.SinglePlayer, difficulty);
        var (hunter, board) = (Player.MyOpponent!.Ai!, Player.MyPlayer!.Grid);
        var prey = board.GetBattleUnitInGrid(UnitType.Battleship, 0)!;
        var first = prey.Connectors[2].ConnectedTile!;
        Hit(first);
        for (var shots = 0; prey.Hitpoints > 0; shots++)
        {
            // The counter starts at 0, so nine shots may follow the first hit; a tenth round fails
            // here.
            Assert.InRange(shots, 0, 8);
            var target = hunter.GetTargetTile()!;
            // With a first hit at (4, 4), a target at (8, 4) passes, while (9, 4) is too far and
            // (5, 5) is off both lines.
            Assert.True(
                Vector2.Distance(target.GridPosition, first.GridPosition) <= 4.5f &&
                (target.GridPosition.X == first.GridPosition.X || target.GridPosition.Y == first.GridPosition.Y));
            Hit(target);
        }

        void Hit(Tile tile)
        {
            if (tile.GetOccupyingUnit() is not { } unit)
            {
                GridMarker.SetMissMarker(tile, animate: false, statisticsRelated: true);
                return;
            }
            GridMarker.SetHitMarker(tile, null, animate: false);
            unit.Hitpoints--;
            hunter.OnShotHit(tile);
        }
    }

    [Fact]
    public void A_captain_who_has_ruled_out_every_tile_still_fires_at_an_open_one()
    {
        StartMatch(GameType.SinglePlayer, Difficulty.Hard);
        var board = Player.MyPlayer!.Grid;
        foreach (var tile in board.Tiles.Where(static tile => tile.GridPosition != new Vector2(4, 4)))
            GridMarker.SetMissMarker(tile, animate: false, statisticsRelated: true);
        // The ships are reported sunk though none was hit, so no ship is left to reason about and
        // (4, 4) is the last unmarked tile.
        Player.MyPlayer.ListUnits.ForEach(Player.MyOpponent!.Ai!.OnUnitDestroyed);
        Assert.Equal(new Vector2(4, 4), Player.MyOpponent.Ai.GetTargetTile()!.GridPosition);
    }
}
