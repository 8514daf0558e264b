/*
 * Passes the turn on after each hit, miss or find. Only a hit can answer otherwise: GameOver once
 * the opponent is defeated, None without an opponent.
 */
namespace Quarvel.Corvane;

/// <summary>One shot each.</summary>
public sealed class RSOneShot : RuleSet
{
    public override RuleSetResult PlayerDidHitUnit(Player player, BattleUnit unit, Tile tile) =>
        CheckForEnd(player) ?? RuleSetResult.ProceedToNextPlayer;
    public override RuleSetResult PlayerDidMiss(Player player, Tile tile) => RuleSetResult.ProceedToNextPlayer;
    public override RuleSetResult PlayerFoundLoot(Player player, Tile tile) => RuleSetResult.ProceedToNextPlayer;
}
