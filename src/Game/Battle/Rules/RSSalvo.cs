/*
 * Implements the salvo rule by collecting marked tiles in one list per side. PlayerMarkedTile
 * toggles a tile and reports whether the salvo is complete, and each change refreshes the
 * ammunition display through Show. The allowance follows the number of ships afloat, so it shrinks
 * as a side loses ships.
 */
namespace Quarvel.Corvane;

/// <summary>Both sides mark a target for each of their ships afloat; then all shots fall together.</summary>
public class RSSalvo : RuleSet
{
    List<Tile> playerTargets = [];
    List<Tile> opponentTargets = [];

    public override void Init(GameStateMachine stateMachine, GameSetup setup)
    {
        // The base is set up first, then both lists are emptied so that no target survives from an
        // earlier match.
        base.Init(stateMachine, setup);
        (playerTargets, opponentTargets) = ([], []);
        CurrentPlayer = Player.MyPlayer;
    }

    public override bool UsesAmmunition() => true;
    public override bool IsSimultaneousPlay() => true;
    public override int GetMaxShots() => CurrentPlayer is null ? 0 : GetMaxShots(CurrentPlayer);
    public override int GetMaxShots(Player player) => player.RemainingShips;
    /// <summary>
    /// With 4 ships afloat and 3 tiles marked, 1 shot remains.
    /// </summary>
    public override int GetRemainingShots() => CurrentPlayer is null ? 0 : GetMaxShots() - playerTargets.Count;
    public override void SetOpponentTargetTiles(List<Tile> tiles) => opponentTargets = tiles;
    public override List<Tile> GetOpponentTargetTiles() => opponentTargets;
    public override List<Tile> GetPlayerTargetTiles() => playerTargets;

    public override void PlayerDidChange(Player player)
    {
        base.PlayerDidChange(player);
        Show();
    }

    public override RuleSetResult PlayerDidHitUnit(Player player, BattleUnit unit, Tile tile) => CheckForEnd(player) ?? RuleSetResult.None;

    public override MarkTargetResult PlayerMarkedTile(Player player, Tile tile)
    {
        // In a replay the second player's marks are recorded too, and they go to the opponent's
        // list.
        var targets = Gsm.IsReplay && player.PlayerId == 2 ? opponentTargets : playerTargets;
        // Marking a tile twice takes it back, and this is tested before the limit so that a full
        // salvo can still be changed.
        if (targets.Remove(tile))
        {
            Show();
            return MarkTargetResult.RemoveTarget;
        }
        if (targets.Count >= GetMaxShots())
            return MarkTargetResult.Invalid;
        targets.Add(tile);
        Show();
        return targets.Count < GetMaxShots() ? MarkTargetResult.MarkTarget : MarkTargetResult.MarkFinalTarget;
    }

    void Show() => Gsm.InterfaceManager.SetAmmoDisplay(GetRemainingShots(), GetMaxShots());
}
