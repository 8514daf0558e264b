namespace Quarvel.Corvane.Interface;

/// <summary>Asks a player who hides his fleet where this opponent has found it before.</summary>
public sealed class AlertSameFleetSetupWindow : Window<AlertSameFleetSetupWindow, AlertSameFleetSetupWindow.Warning>
{
    Label textWarning = null!;
    CheckSliderButton sliderHide = null!;

    /// <summary>Goes on at once when there is nothing to warn of, or nobody wants to hear it.</summary>
    public static void HandleShowWindow(FleetSetup fleetSetup, Action onContinue)
    {
        var type = OpponentMatchHistoryData.GetFleetSetupWarningType(fleetSetup);
        var isWanted = Options.GameOptions.EnableAlertSameFleetSetupWindow && !RemoteConfigManager.DisableShowAlertSameFleetSetupWindow;
        if (type == FleetSetupWarningType.None || !isWanted)
            onContinue();
        else
            ShowWindow(type, onContinue);
    }

    public static void ShowWindow(FleetSetupWarningType warningType, Action onContinue) => Open(new Warning(warningType, onContinue));

    static string Describe(FleetSetupWarningType type)
    {
        var name = Markup.Escape((GameSetup.IsAvailable ? GameSetup.Instance.OpponentPlayerData?.Name : null) ?? "");
        return type switch
        {
            FleetSetupWarningType.Red => Texts.Of("Windows/{name} met this fleet in your last match", ("name", name)),
            _ => Texts.Of("Windows/{name} has met this fleet before", ("name", name)),
        };
    }

    protected override void Build()
    {
        var body = BuildBody(WindowSize.Fitted);
        Kit.Headline(body, "Windows/The same fleet again?", align: TextAlign.Center);
        textWarning = Kit.Text(body, text: "", align: TextAlign.Center, name: "Warning");
        sliderHide = Kit.Setting(body, "Windows/Do not ask again", switched: OnToggleHide);
        BuildButtons(body, count: 2);
    }

    protected override void Fill(Warning request)
    {
        textWarning.Text = Describe(request.Type);
        sliderHide.IsOn = !Options.GameOptions.EnableAlertSameFleetSetupWindow;
        SetBottomButtons([new(Texts.Of("Windows/Change it"), isClose: true), new(Texts.Of("Windows/Play with it"), request.Continued)]);
    }

    static void OnToggleHide(bool hides)
    {
        Options.GameOptions.EnableAlertSameFleetSetupWindow = !hides;
        Options.Save();
    }

    public sealed record Warning(FleetSetupWarningType Type, Action Continued);
}
