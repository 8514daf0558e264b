/*
 * Fixes the salvo at a constant number of targets, whatever ships are afloat. Marking and storing
 * stay with RSSalvo.
 */
namespace Quarvel.Corvane;

/// <summary>The salvo of rated matches: always three targets.</summary>
public sealed class RSBattleRatedSalvo : RSSalvo
{
    public override int GetMaxShots() => RatedSalvo.Targets;
    public override int GetMaxShots(Player player) => RatedSalvo.Targets;
    public override int GetRemainingShots() => RatedSalvo.Targets - GetPlayerTargetTiles().Count;

    public override int GetRoundLength(int countForcedAIShot, int countSecondsBeforeEndThresholdHit)
    {
        // A round of 30 seconds drops to 5 from the fourth forced shot; one of 10 stays at 10.
        var length = GameSetup.Instance.GetRoundLength();
        return length < 15 || countForcedAIShot < 4 ? length : 5;
    }
}
