namespace Quarvel.Corvane.Interface;

/// <summary>How a past match has ended, and when, as all lists of matches tell it.</summary>
static class MatchOutcome
{
    public static Label Make(SceneObject parent, GameOverResult result)
    {
        var (term, color) = result switch
        {
            GameOverResult.Win => ("Victory", ColorPalette.Green),
            GameOverResult.Draw => ("result_draw", ColorPalette.Yellow),
            _ => ("Statistics/Defeat", Look.Warning),
        };
        var label = Kit.Subtitle(parent, term, name: "Result");
        (label.Tint, label.Wraps) = (color, false);
        return label;
    }

    /// <param name="time">In the player's own time.</param>
    public static string Date(DateTime time) => Figures.Write(time, "g");
}
