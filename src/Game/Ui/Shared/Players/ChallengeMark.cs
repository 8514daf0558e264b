namespace Quarvel.Corvane.Interface;

/// <summary>How it stands with the player's challenge to somebody.</summary>
public enum ChallengeMark
{
    None,
    Sent,
    Refused,
}
