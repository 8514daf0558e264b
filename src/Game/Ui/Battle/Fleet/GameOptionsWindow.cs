namespace Quarvel.Corvane.Interface;

/// <summary>
/// Composition and distance of the fleet that is being placed. It works on a copy of the rules, which an interruption does not touch,
/// and applies it when it has closed.
/// </summary>
public sealed class GameOptionsWindow : Window<GameOptionsWindow, GameRules>
{
    readonly Dictionary<FleetSetupType, NormalButton> buttons = [];
    CheckSliderButton sliderKeepDistance = null!;

    public static void ShowWindow() => Open(new GameRules());

    /// <summary>Once a match has been agreed on, its ships stay.</summary>
    static bool OffersFleets => FleetSetupPanel.FleetSetupPanelType switch
    {
        FleetSetupPanelType.Extern or FleetSetupPanelType.MultiplayerHotseated => true,
        FleetSetupPanelType.SinglePlayer => !GameSetup.IsAvailable,
        _ => false,
    };

    protected override void Fill(GameRules request)
    {
        foreach (var button in buttons.Values)
            button.Owner.Active = OffersFleets;
        UpdateView();
    }

    protected override void Build()
    {
        var body = BuildBody(WindowSize.Fitted);
        Kit.Headline(body, "Windows/Fleet options", align: TextAlign.Center);
        foreach (var type in new[] { FleetSetupType.Standard, FleetSetupType.Classic, FleetSetupType.Russian })
            buttons[type] = Kit.OptionButton(body, text: LocalizeHelper.Localize(type), name: type.ToString(), clicked: () => Choose(type));
        sliderKeepDistance = Kit.Setting(body, "Keep distance", switched: OnToggleKeepDistance);
        BuildButtons(body, count: 0);
    }

    protected override void OnCloseTransitionFinished()
    {
        var chosen = Asked;
        base.OnCloseTransitionFinished();
        chosen.Apply();
        Tracker.Instance.OnOptionsWindowSettingsChanged();
    }

    /// <summary>The chosen one again means that the player has what he wants.</summary>
    void Choose(FleetSetupType type)
    {
        if (type == Asked.FleetSetupType)
        {
            CloseWindow();
            return;
        }
        Asked.Choose(type);
        UpdateView();
    }

    void OnToggleKeepDistance(bool isOn)
    {
        if (Asked.MustKeepDistance)
            ErrorWindow.ShowKeepDistanceRuleLockedWindow(WindowPriority.Alert);
        else
            Asked.KeepDistance = isOn;
        UpdateView();
    }

    void UpdateView()
    {
        foreach (var (type, button) in buttons)
            button.SetToggleButton(type == Asked.FleetSetupType);
        sliderKeepDistance.IsOn = Asked.KeepDistance;
    }
}
