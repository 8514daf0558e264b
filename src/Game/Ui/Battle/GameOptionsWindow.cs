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
        gameRules = (GameRules)request.Parameters[0]!;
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
                gameRules.FleetSetupType = type;
                gameRules.KeepDistance |= type == FleetSetupType.Russian;
                UpdateView();
            });
        }
        sliderKeepDistance = Kit.Setting(body, "Keep distance", switched: isOn =>
        {
            if (gameRules.FleetSetupType != FleetSetupType.Russian)
                gameRules.KeepDistance = isOn;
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
            button.SetToggleButton(type == gameRules.FleetSetupType);
        sliderKeepDistance.IsOn = gameRules.KeepDistance;
    }
}

public sealed partial class WindowManager
{
    public static GameOptionsWindow GameOptionsWindow => Get<GameOptionsWindow>();
}
