namespace Quarvel.Corvane.Interface;

/// <summary>A tournament that anybody may join.</summary>
// Waits for tournaments
public sealed class PublicEliminationMatchEntry : Component
{
    public void Init(PublicEliminationMatchSetupData setup) { }
    public void OnButtonStart() { }
}
