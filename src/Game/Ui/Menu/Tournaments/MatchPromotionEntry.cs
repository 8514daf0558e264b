namespace Quarvel.Corvane.Interface;

/// <summary>Somebody waits in a public tournament, and whoever reads it can join him.</summary>
// Waits for tournaments
public sealed class MatchPromotionEntry : Component
{
    public void Init(ChatMessage promotion) { }
    public void OnButtonAccept() { }
}
