namespace Quarvel.Corvane;

/// <summary>A turn has so many shots, whatever they hit.</summary>
public abstract class CountedShotsRuleSet : RuleSet
{
    /// <summary>The entry of a stored match that tells how many shots are left in the turn.</summary>
    internal const string ShotsLeft = "s";
    int shotsLeft;
    bool isInjected;

    /// <summary>How many shots a player's turn begins with.</summary>
    protected abstract int ShotsOf(Player? player);

    public override bool UsesAmmunition() => true;
    public override int GetRemainingShots() => shotsLeft;
    public override void SetRemainingShots(int remainingShots) => shotsLeft = remainingShots;
    public override Record GetSnapshotData() => new() { [ShotsLeft] = UnitRecord.Text(shotsLeft) };

    /// <summary>The turn that is taken up again keeps the shots that it had left.</summary>
    public override void InjectSnapshotData(Record dict)
    {
        shotsLeft = new RecordReader(dict).Int(ShotsLeft, 0);
        isInjected = shotsLeft > 0;
    }

    public override void PlayerDidChange(Player player)
    {
        base.PlayerDidChange(player);
        shotsLeft = isInjected ? Math.Min(shotsLeft, ShotsOf(player)) : ShotsOf(player);
        isInjected = false;
        Show(player);
    }

    public override RuleSetResult PlayerDidHitUnit(Player player, BattleUnit unit, Tile tile) => CheckForEnd(player) ?? UseShot(player);
    public override RuleSetResult PlayerDidMiss(Player player, Tile tile) => UseShot(player);
    public override RuleSetResult PlayerFoundLoot(Player player, Tile tile) => UseShot(player);

    RuleSetResult UseShot(Player player)
    {
        shotsLeft--;
        Show(player);
        return shotsLeft < 1 ? RuleSetResult.ProceedToNextPlayer : RuleSetResult.CurrentPlayerGetsAnotherShot;
    }

    void Show(Player player) => Gsm.InterfaceManager.SetAmmoDisplay(shotsLeft, ShotsOf(player));
}
