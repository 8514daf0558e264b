namespace Brinewake.Wire;

/// <summary>Which places a rule of a payout means.</summary>
public enum TournamentPayoutConditionType
{
    Undefined = 0,
    Absolute = 1,
    UpToRank = 2,
    UpToPercent = 3,
    Remainder = 4,
}
