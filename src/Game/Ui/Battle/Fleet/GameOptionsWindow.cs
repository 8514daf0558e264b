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

    protected override void Fill(GameRules request) => UpdateView();

    protected override void Build()
    {
        var body = BuildBody(WindowSize.Medium);
        Kit.Headline(body, "Windows/Fleet options", align: TextAlign.Center);
        foreach (var type in new[] { FleetSetupType.Standard, FleetSetupType.Classic, FleetSetupType.Russian })
        {
            buttons[type] = Kit.OptionButton(body, text: LocalizeHelper.Localize(type), name: type.ToString(), clicked: () =>
            {
                Asked.FleetSetupType = type;
                Asked.KeepDistance |= type == FleetSetupType.Russian;
                UpdateView();
            });
        }
        sliderKeepDistance = Kit.Setting(body, "Keep distance", switched: isOn =>
        {
            if (Asked.FleetSetupType != FleetSetupType.Russian)
                Asked.KeepDistance = isOn;
            UpdateView();
        });
        BuildButtons(body, count: 0);
    }

    protected override void OnCloseTransitionFinished()
    {
        var chosen = Asked;
        base.OnCloseTransitionFinished();
        Apply(chosen);
    }

    static void Apply(GameRules rules)
    {
        var profile = Profile.Instance;
        if (rules.KeepDistance != profile.CurrentRuleSetExtensionKeepDistanceEnabled)
        {
            Profile.SetCurrentRuleSetExtensionKeepDistanceIsEnabled(rules.KeepDistance);
            RuleSet.RaiseEvent_RuleSetExtensionKeepDistanceChangedCompleted(rules.KeepDistance);
        }
        if (rules.FleetSetupType == profile.CurrentFleetSetupType)
            return;
        Profile.SetCurrentFleetSetupType(rules.FleetSetupType);
        RuleSet.RaiseEvent_FleetSetupTypeChangedCompleted(rules.FleetSetupType);
    }

    void UpdateView()
    {
        foreach (var (type, button) in buttons)
            button.SetToggleButton(type == Asked.FleetSetupType);
        sliderKeepDistance.IsOn = Asked.KeepDistance;
    }
}
