namespace Quarvel.Corvane.Interface;

/// <summary>The player's settings. Each takes effect at once, but for those that need a new start.</summary>
public sealed partial class GameOptionsPage : SettingsPage
{
    protected override void Init() => Refresh();

    static void OnButtonToggleMusic(bool isOn)
    {
        Options.GameOptions.EnableMusic = isOn;
        SoundManager.OnMusicOptionChanged();
    }

    static void OnButtonToggleWaterEffect(bool isOn)
    {
        Options.GameOptions.EnableWaterEffect = isOn;
        OceanEnvironment.RaiseOceanEffectChangedEvent();
    }

    static void OnButtonToggleWaterEffectForGrid(bool isOn)
    {
        Options.GameOptions.EnableWaterEffectForGrid = isOn;
        OceanEnvironment.RaiseOceanEffectChangedEvent();
    }

    static void OnButtonToggleVectorGridThickMiddleLine(bool isOn)
    {
        Options.GameOptions.EnableThickMiddleLineForVectorGrid = isOn;
        Host.Current.Scenes.FindAll<Grid>(includeInactive: true).ForEach(static board => board.SetVectorGridSettings());
    }

    static void OnButtonToggleRedBadges(bool isOn)
    {
        Options.GameOptions.EnableRedBadges = isOn;
        BadgeController.ForceUpdateBadges();
    }

    /// <summary>Ships, sea and menu are made for one of the two, so the game starts anew when the player agrees.</summary>
    void OnButtonDisplaySettingsChanged(bool isLow)
    {
        var settings = isLow ? DisplaySettings.Low : DisplaySettings.High;
        if (settings == DisplaySettings.High && Options.IsLowMemoryDevice)
            Ask("displaySettings_highWarning", () => ShowProceedToRestartWindow(settings));
        else
            ShowProceedToRestartWindow(settings);
    }

    void ShowProceedToRestartWindow(DisplaySettings newDisplaySettings) => Ask("warning_gameNeedsRestart", () =>
    {
        Options.GameOptions.DisplaySettings = newDisplaySettings;
        Options.Save();
        AdsManager.DontShowNextInterstitial();
        RestartHandler.RestartApplication();
    });

    /// <summary>Whatever the answer is, the switches then show what holds.</summary>
    void Ask(string question, Action agreed) => TextWindow.ShowWindow(
        Texts.Of("System/Attention!"), Texts.Of("System/" + question),
        [new TextButtonData(Texts.Of("Windows/No"), Refresh, isClose: true), new TextButtonData(Texts.Of("Windows/Yes"), agreed)]);
}
