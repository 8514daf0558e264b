namespace Quarvel.Corvane.Interface;

/// <summary>One game of a tournament is decided: who has won, and for the final the medal.</summary>
// Waits for tournaments
public sealed class EliminationMatchResultWindow : Window<EliminationMatchResultWindow, EliminationMatchResultWindow.Result>
{
    public static void ShowWindow(MatchGameStateData game, bool animate, WindowPriority priority) =>
        Open(new Result(game, animate), priority);

    protected override void Build() => BuildButtons(BuildBody(WindowSize.Medium), count: 0);
    protected override void Fill(Result request) { }

    public sealed record Result(MatchGameStateData Game, bool IsAnimated);
}
