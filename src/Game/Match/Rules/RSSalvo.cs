/*
 * Collects the targets of both sides in two lists and answers each touch of a tile by adding or
 * removing a mark. The limit comes from GetMaxShots, which needs CurrentPlayer, so Init sets it
 * before the first mark. A hit only ends the match or answers None, and misses and finds keep the
 * inherited None, since no shot passes the turn here. Both lists go into the snapshot as grid
 * positions and are looked up on the boards again when it is read.
 */
namespace Quarvel.Corvane;

/// <summary>Both sides mark a target for each of their ships afloat; then all shots fall together.</summary>
public class RSSalvo : RuleSet
{
    const string PlayerTargetsKey = "plTgts";
    const string OpponentTargetsKey = "oppTgts";
    List<Tile> playerTargets = [];
    List<Tile> opponentTargets = [];

    public override void Init(GameStateMachine stateMachine, GameSetup setup)
    {
        (playerTargets, opponentTargets) = ([], []);
        // The lists are emptied before this call because it may inject a snapshot that fills them;
        // clearing them afterwards would lose the stored targets.
        base.Init(stateMachine, setup);
        // While this is null the limit is 0, and each new mark would be answered with Invalid.
        CurrentPlayer = Player.MyPlayer;
    }

    public override bool UsesAmmunition() => true;
    public override bool IsSimultaneousPlay() => true;
    public override int GetMaxShots() => CurrentPlayer is null ? 0 : GetMaxShots(CurrentPlayer);
    public override int GetMaxShots(Player player) => player.RemainingShips;
    public override int GetRemainingShots() => CurrentPlayer is null ? 0 : GetMaxShots() - playerTargets.Count;
    /// <summary>
    /// Keeps the caller's list itself, so later changes to that list show here too.
    /// </summary>
    public override void SetOpponentTargetTiles(List<Tile> tiles) => opponentTargets = tiles;
    public override List<Tile> GetOpponentTargetTiles() => opponentTargets;
    public override List<Tile> GetPlayerTargetTiles() => playerTargets;

    /// <summary>A salvo that was fired falls as it was aimed, also when the match is left meanwhile.</summary>
    public override Record GetSnapshotData() => new()
    {
        [PlayerTargetsKey] = playerTargets.ConvertAll(static tile => tile.GridPosition),
        [OpponentTargetsKey] = opponentTargets.ConvertAll(static tile => tile.GridPosition),
    };

    public override void InjectSnapshotData(Record dict)
    {
        var (own, other) = (Gsm.InterfaceManager.GridPlayer1, Gsm.InterfaceManager.GridPlayer2);
        if (!Gsm.Player1!.IsMe)
            (own, other) = (other, own);
        // One's own targets lie on the opponent's board, so the boards are crossed here. A place
        // for which the board has no tile is dropped.
        playerTargets = Read(PlayerTargetsKey, other);
        opponentTargets = Read(OpponentTargetsKey, own);

        List<Tile> Read(string key, Grid board) =>
            [.. (new RecordReader(dict).Read(key, [], SnapshotGridData.ReadPlaces) ?? []).Select(board.GetTile).OfType<Tile>()];
    }

    public override void PlayerDidChange(Player player)
    {
        base.PlayerDidChange(player);
        Show();
    }

    public override RuleSetResult PlayerDidHitUnit(Player player, BattleUnit unit, Tile tile) => CheckForEnd(player) ?? RuleSetResult.None;

    public override MarkTargetResult PlayerMarkedTile(Player player, Tile tile)
    {
        // In a replay the marks of player 2 come through this method as well and must not mix with
        // those of player 1.
        var targets = Gsm.IsReplay && player.PlayerId == 2 ? opponentTargets : playerTargets;
        if (targets.Remove(tile))
        {
            Show();
            return MarkTargetResult.RemoveTarget;
        }
        if (targets.Count >= GetMaxShots())
            return MarkTargetResult.Invalid;
        targets.Add(tile);
        Show();
        // With three ships, marks one and two give MarkTarget, the third MarkFinalTarget and a
        // fourth Invalid.
        return targets.Count < GetMaxShots() ? MarkTargetResult.MarkTarget : MarkTargetResult.MarkFinalTarget;
    }

    void Show() => Gsm.InterfaceManager.SetAmmoDisplay(GetRemainingShots(), GetMaxShots());
}
