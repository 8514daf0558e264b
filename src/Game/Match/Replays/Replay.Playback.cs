/*
 * Walks through the recorded turns and hands out the tiles that were shot at. Init has to come
 * first, as it supplies the boards and resets the position, which is kept in currentTurn,
 * currentPlayer and currentShot. GetNextShot goes shot by shot and GetNextShots salvo by salvo;
 * both pass the turn on through ProceedToNextPlayer.
 */
using System.Numerics;

namespace Quarvel.Corvane;

public sealed partial class Replay
{
    Grid? gridPlayer1;
    Grid? gridPlayer2;
    int currentPlayer = 1;
    int currentTurn = 1;
    int currentShot;

    /// <summary>Puts the recorded finds onto the boards and begins with the first shot.</summary>
    public void Init(Grid ofPlayer1, Grid ofPlayer2)
    {
        (gridPlayer1, gridPlayer2) = (ofPlayer1, ofPlayer2);
        // Finds lie on the board that is shot at, so those of player 1 go onto the board of player
        // 2.
        ofPlayer2.SetLoot(GetLootForPlayer(1));
        ofPlayer1.SetLoot(GetLootForPlayer(2));
        (currentTurn, currentPlayer, currentShot) = (1, 1, 0);
    }

    public List<Loot> GetLootForPlayer(int playerNumber) =>
        [.. Turns.SelectMany(turn => turn.ShotsOf(playerNumber)).Where(static shot => shot.SpecialTileType == ReplaySpecialTile.Blueprint)
            .Select(static shot => new Loot(new Vector2(shot.X, shot.Y), 1, UnitType.Battleship, FleetType.Neutral, LootType.Replay))];

    /// <summary>The tile of the next recorded shot; none at the end of the recording.</summary>
    public Tile? GetNextShot()
    {
        var shots = GetTurn(currentTurn)?.ShotsOf(currentPlayer);
        if (shots is null || currentShot >= shots.Count)
            return null;
        var shot = shots[currentShot++];
        // The board depends on currentPlayer, so the tile must be found before the turn passes on.
        var target = Target(shot);
        if (currentShot >= shots.Count)
            ProceedToNextPlayer();
        return target;
    }

    /// <summary>The tiles of the current player's whole salvo.</summary>
    public List<Tile> GetNextShots()
    {
        // ToList runs the search at once; left lazy, it would run after the switch below and look
        // on the wrong board. Shots without a tile are dropped.
        var targets = (GetTurn(currentTurn)?.ShotsOf(currentPlayer) ?? []).Select(Target).OfType<Tile>().ToList();
        ProceedToNextPlayer();
        return targets;
    }

    Tile? Target(ReplayShot shot) => (currentPlayer == 1 ? gridPlayer2 : gridPlayer1)!.GetTile(new Vector2(shot.X, shot.Y));

    void ProceedToNextPlayer()
    {
        currentShot = 0;
        if (currentPlayer == 2)
            currentTurn++;
        // 3 - 1 gives 2 and 3 - 2 gives 1.
        currentPlayer = 3 - currentPlayer;
    }
}
