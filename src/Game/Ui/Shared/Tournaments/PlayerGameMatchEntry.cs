namespace Quarvel.Corvane.Interface;

/// <summary>One player of a game in the bracket.</summary>
// Waits for tournaments
public sealed class PlayerGameMatchEntry : PlayerEntry
{
    protected override bool ShowEliminationMatchDetailsOnUserOnlineStateDisplay => true;

    public void SetVictory(bool animated, float delay) { }
    public void SetDefeat(bool animated, float delay) { }
    public void SetKicked(bool animated, float delay) { }
    public void SetSurrendered(bool animated, float delay) { }
    public void SetFinalVictory() { }
}
