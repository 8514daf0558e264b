/*
 * Gives each turn a fixed number of shots, which subclasses change through MaxShots.
 */
namespace Quarvel.Corvane;

/// <summary>Two shots a turn.</summary>
public class RSTwoShot : CountedShotsRuleSet
{
    protected virtual int MaxShots => 2;
    protected override int ShotsOf(Player? player) => MaxShots;
}
