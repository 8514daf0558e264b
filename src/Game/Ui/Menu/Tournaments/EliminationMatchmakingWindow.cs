namespace Quarvel.Corvane.Interface;

/// <summary>
/// The wait for a public tournament, for screens other than the tournaments' lobby. Whoever closes it waits no longer. Nothing in the game calls
/// it; <see cref="EliminationMatchmakingView"/> does this in that lobby.
/// </summary>
public sealed class EliminationMatchmakingWindow : Window<EliminationMatchmakingWindow, PublicEliminationMatchSetupData>
{
    public static void ShowWindow(PublicEliminationMatchSetupData setup)
    {
        PublicMatchmaking.Begin(setup);
        Open(setup, closed: PublicMatchmaking.Cancel);
    }

    protected override void Build()
    {
        var body = BuildBody(WindowSize.MediumLarge);
        Kit.Headline(body, "ELIMINATION MATCH", align: TextAlign.Center);
        EliminationMatchmakingView.Make(body);
        BuildButtons(body, count: 0);
        PublicMatchmaking.Changed += HideWhenOver;
    }

    protected override void Destroyed()
    {
        PublicMatchmaking.Changed -= HideWhenOver;
        base.Destroyed();
    }

    protected override void Fill(PublicEliminationMatchSetupData request) => HideCloseButton();

    /// <summary>The tournament has begun, or the player has left it.</summary>
    static void HideWhenOver()
    {
        if (!EliminationMatchmakingView.IsActive())
            Showing?.Hide();
    }
}
