namespace Quarvel.Corvane.Interface;

/// <summary>The tournaments that anybody may join.</summary>
// Waits for tournaments
public sealed class EliminationMatchPublicMatchesView : Component
{
    public void Init(Action onComplete) => onComplete();
}
