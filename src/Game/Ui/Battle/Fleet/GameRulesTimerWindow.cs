namespace Quarvel.Corvane.Interface;

/// <summary>How long the player wants a turn to be. Both get the mean of what they want.</summary>
public sealed class GameRulesTimerWindow : Window<GameRulesTimerWindow>
{
    readonly Dictionary<int, NormalButton> buttons = [];

    public static void ShowWindow() => Open();

    /// <summary>Quick matches may have a limit.</summary>
    static int Longest =>
        GameSetup.IsAvailable && GameSetup.Instance.GameType == GameType.MultiPlayerQuickmatch && QuickMatchSettings.MAXQMRoundLength > 0
        ? QuickMatchSettings.MAXQMRoundLength : int.MaxValue;

    protected override void Build()
    {
        var body = BuildBody(WindowSize.Fitted);
        Kit.Headline(body, "Windows/Turn length", align: TextAlign.Center);
        Kit.Text(body, "Windows/Both get the mean of what they want", align: TextAlign.Center);
        foreach (var lengths in (int[][])[[5, 10, 15], [20, 25, 30]])
        {
            var row = Kit.Row(body, $"From{lengths[0]}", Look.ButtonHeight);
            foreach (var length in lengths)
                buttons[length] = Kit.OptionButton(row, text: QVHelper.GetTimerFormat(length), name: $"{length}", clicked: () => Choose(length));
        }
        BuildButtons(body, count: 0);
    }

    protected override void Fill()
    {
        foreach (var (length, button) in buttons)
        {
            button.IsInteractable = length <= Math.Max(Longest, buttons.Keys.Min());
            button.SetToggleButton(length == Profile.Instance.PreferredRoundLength);
        }
    }

    /// <summary>The chosen one again means that the player has what he wants.</summary>
    void Choose(int length)
    {
        if (length == Profile.Instance.PreferredRoundLength)
        {
            CloseWindow();
            return;
        }
        Profile.SetPreferredRoundLength(length);
        RuleSet.RaiseEvent_PreferredRoundLengthChanged(length);
        Fill();
    }
}
