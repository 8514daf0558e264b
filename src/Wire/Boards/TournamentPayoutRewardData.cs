namespace Brinewake.Wire;

/// <summary>What a place in a board brings.</summary>
/// <param name="MedalTier">0 for a reward that does not count in the player's record.</param>
public readonly record struct TournamentPayoutRewardData(int Points, int Tier, int MedalTier, int Gold, int EventCoins)
{
    public TournamentPayoutCondition Condition { get; init; }

    /// <summary>As it is written in the rule. Results bring it along; none for places that bring nothing.</summary>
    public Record? Written { get; init; }
}
