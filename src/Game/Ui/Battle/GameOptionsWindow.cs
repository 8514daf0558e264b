namespace Quarvel.Corvane.Interface;

/// <summary>
/// Composition and distance of the fleet that is being placed. It works on a copy of the rules, which an interruption does not touch,
/// and applies it when it has closed.
/// </summary>
public sealed class GameOptionsWindow : Window<GameOptionsWindow>
{
    readonly Dictionary<FleetSetupType, NormalButton> buttons = [];
    CheckSliderButton sliderKeepDistance = null!;
    GameRules gameRules = null!;

    public static void ShowWindow() => Request(WindowPriority.None, null, new GameRules());

    protected override void Fill(WindowData request)
    {
        gameRules = (GameRules)request.parameters[0]!;
        UpdateView();
    }

    protected override void Build()
    {
        var body = BuildBody(WindowSize.Medium);
        Kit.Headline(body, "Windows/Fleet options", align: TextAlign.Center);
        foreach (var type in new[] { FleetSetupType.Standard, FleetSetupType.Classic, FleetSetupType.Russian })
        {
            buttons[type] = Kit.OptionButton(body, text: LocalizeHelper.Localize(type), name: type.ToString(), clicked: () =>
            {
                gameRules.fleetSetupType = type;
                gameRules.keepDistance |= type == FleetSetupType.Russian;
                UpdateView();
            });
        }
        sliderKeepDistance = Kit.Setting(body, "Keep distance", switched: isOn =>
        {
            if (gameRules.fleetSetupType != FleetSetupType.Russian)
                gameRules.keepDistance = isOn;
            UpdateView();
        });
        BuildButtons(body, count: 0);
    }

    protected override void OnCloseTransitionFinished()
    {
        var chosen = gameRules;
        base.OnCloseTransitionFinished();
        Apply(chosen);
    }

    static void Apply(GameRules rules)
    {
        var profile = Profile.Instance;
        if (rules.keepDistance != profile.currentRuleSetExtensionKeepDistanceEnabled)
        {
            Profile.SetCurrentRuleSetExtensionKeepDistanceIsEnabled(rules.keepDistance);
            RuleSet.RaiseEvent_RuleSetExtensionKeepDistanceChangedCompleted(rules.keepDistance);
        }
        if (rules.fleetSetupType == profile.currentFleetSetupType)
            return;
        Profile.SetCurrentFleetSetupType(rules.fleetSetupType);
        RuleSet.RaiseEvent_FleetSetupTypeChangedCompleted(rules.fleetSetupType);
    }

    void UpdateView()
    {
        foreach (var (type, button) in buttons)
            button.SetToggleButton(type == gameRules.fleetSetupType);
        sliderKeepDistance.IsOn = gameRules.keepDistance;
    }
}

public sealed partial class WindowManager
{
    public static GameOptionsWindow GameOptionsWindow => Get<GameOptionsWindow>();
}
