/*
 * Keeps the turn with the shooter after a hit and passes it on after a miss or a find. CheckForEnd
 * comes first, so the last hit gives no further shot.
 */
namespace Quarvel.Corvane;

/// <summary>Shoot until you miss.</summary>
public sealed class RSStreak : RuleSet
{
    public override RuleSetResult PlayerDidHitUnit(Player player, BattleUnit unit, Tile tile) =>
        CheckForEnd(player) ?? RuleSetResult.CurrentPlayerGetsAnotherShot;

    public override RuleSetResult PlayerDidMiss(Player player, Tile tile) => RuleSetResult.ProceedToNextPlayer;
    public override RuleSetResult PlayerFoundLoot(Player player, Tile tile) => RuleSetResult.ProceedToNextPlayer;
}
