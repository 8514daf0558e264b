namespace Quarvel.Corvane.Interface;

/// <summary>Tells the tournaments' lobby that there is room in the one for which the player waits.</summary>
// Waits for tournaments
public sealed class PromoteEliminationMatchButton : Component
{
    public void Init(PublicEliminationMatchSetupData setup) { }
    public void OnButtonPromote() { }
}
