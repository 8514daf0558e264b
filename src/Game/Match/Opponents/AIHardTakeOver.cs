namespace Quarvel.Corvane;

/// <summary>Plays on for a person who has left, at full strength.</summary>
public sealed class AIHardTakeOver : AIHard
{
    public override bool IsEasyCheatingAIActive => false;
    public override float ShootDelay => Host.Current.Chance.Range(0.5f, 1f);
}
