namespace Quarvel.Corvane.Interface;

/// <summary>Here the player waits until a public tournament is full, and sees who has come.</summary>
// Waits for tournaments
public sealed class EliminationMatchmakingView : Component
{
    public static event Action? OnEnabled;

    /// <summary>Whether the player waits now.</summary>
    public static bool IsActive() => false;

    public static void Show(PublicEliminationMatchSetupData setupData, Action onGameCreated, Action onCancelled) { }
    public void OnParentViewPopOut() { }
    public void OnButtonLeaveMatchmaking() { }

    protected override void Enabled() => OnEnabled?.Invoke();
}
