namespace Quarvel.Corvane;

/// <summary>Plays on for a person who has left: never better than he would have.</summary>
public sealed class AIEasyTakeOver : AIEasy
{
    public override bool IsEasyCheatingAIActive => true;
    public override float ShootDelay => Host.Current.Chance.Range(0.5f, 3f);
}
