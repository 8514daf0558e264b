namespace Brinewake.Rival;

/// <summary>Does what the screen asks for, from the rules of a match to the way back from its results.</summary>
sealed class Reflexes(Orders orders)
{
    /// <param name="refusals">To so many percent of all questions he says no. An invitation to a tournament is none of them.</param>
    /// <returns>Whether there was something; else the player stands in the menu.</returns>
    public bool Follow(int refusals = 0)
    {
        var seen = GameReport.Take();
        if (WindowManager.CurrentWindow is ProgressIndicatorWindow)
            return true;
        if (WindowManager.CurrentWindow is { } window)
            Answer(window, refusals);
        else if (seen.Screen == nameof(GameRulePanel))
            Try("tap Continue");
        else if (seen.Screen == nameof(FleetSetupPanel))
            Try("tap RANDOM", "tap START BATTLE");
        else if (seen.Screen == nameof(GameResultsPanel))
            _ = Try("leave") || Try("tap Results/Buttons/REMATCH"); // after a draw in a tournament there is no other way
        else if (seen.State is not null)
            Try("play");
        else
            return false;
        return true;
    }

    /// <summary>One after the other, as long as they succeed.</summary>
    public bool Try(params string[] lines) => Array.TrueForAll(lines, line => !orders.Answer(line).StartsWith("no ", StringComparison.Ordinal));

    /// <summary>
    /// Whatever else a window says, he agrees. The buttons of the menu may be called the same, so this one is named by its whole path.
    /// </summary>
    void Answer(Window window, int refusals)
    {
        var (yes, no) = (Texts.Of("Windows/Yes"), Texts.Of("Windows/No"));
        // A switch changes the player's settings and answers nothing.
        var buttons = window.Owner.GetAllInTree<Label>()
            .Where(static label => label.Owner.GetInParents<Button>() is not (null or CheckSliderButton))
            .GroupBy(static label => label.Text).ToDictionary(static named => named.Key, static named => named.First().Owner.GetInParents<Button>()!);
        string[] answers =
        [
            Texts.Of("Windows/Accept"), Host.Current.Chance.Percent(refusals) ? no : yes, yes, Texts.Of("START"),
            Texts.Of("System/Reconnect"), Texts.Of("Windows/Close"), buttons.Keys.LastOrDefault(""),
        ];
        if (Array.Find(answers, buttons.ContainsKey) is { } answer)
            Try($"tap {buttons[answer].Owner.Path}");
        else if (window.Owner.GetAllInTree<Button>().Find(static button => button.Owner.Name == "Close") is { } cross)
            Try($"tap {cross.Owner.Path}");
    }
}
