namespace Quarvel.Corvane;

/// <summary>A shot for each of one's own ships afloat.</summary>
public sealed class RsChain : CountedShotsRuleSet
{
    protected override int ShotsOf(Player? player) => player?.RemainingShips ?? 0;
    public override int GetMaxShots() => ShotsOf(CurrentPlayer);
}
