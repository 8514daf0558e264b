namespace Quarvel.Corvane.Interface;

/// <summary>The bracket.</summary>
// Waits for tournaments
public sealed class EliminationMatchGameOverview : Component
{
    public void Init(EliminationMatchData tournament) { }

    /// <summary>Draws anew what has changed.</summary>
    public void UpdateView(EliminationMatchData tournament) { }

    /// <summary>Tells the player when he was sent away, and answers whether he was.</summary>
    public bool CheckKickedPlayer() => false;
    public void ScrollTo(SceneObject target) { }
    public void ZoomIn() { }
    public void ZoomOut() { }
    public void OnButtonToggleZoom() { }
}
