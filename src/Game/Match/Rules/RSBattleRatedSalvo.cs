namespace Quarvel.Corvane;

/// <summary>The salvo of rated matches: always three targets.</summary>
public sealed class RSBattleRatedSalvo : RSSalvo
{
    const int Targets = 3;

    public override int GetMaxShots() => Targets;
    public override int GetMaxShots(Player player) => Targets;
    public override int GetRemainingShots() => Targets - GetPlayerTargetTiles().Count;

    public override int GetRoundLength(int countForcedAIShot, int countSecondsBeforeEndThresholdHit)
    {
        var length = GameSetup.Instance.GetRoundLength();
        return length < 15 || countForcedAIShot < 4 ? length : 5;
    }
}
