using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>The rules of a private tournament, for a high screen, which has no room for them beside the players.</summary>
public sealed class EliminationMatchRulesWindow : Window<EliminationMatchRulesWindow, EliminationMatchData>
{
    EliminationMatchGameRulesView view = null!;

    public static void ShowWindow(EliminationMatchData match) => Open(match);

    protected override void Build()
    {
        var body = BuildBody(new WindowSize(new Vector2(0.03f, 0.1f), new Vector2(0.97f, 0.9f)));
        view = EliminationMatchGameRulesView.Make(body);
        BuildButtons(body, count: 0);
    }

    protected override void Fill(EliminationMatchData request) => view.UpdateView();
}
