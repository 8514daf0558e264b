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

    static void OnButtonToggleVoiceOver(bool isOn)
    {
        Options.GameOptions.EnableVoiceOver = isOn;
        SoundManager.OnVoiceOptionChanged();
    }

    /// <summary>Who switches the signal on hears at once what it is.</summary>
    static void OnButtonToggleTurnAlarm(bool isOn)
    {
        Options.GameOptions.EnableTurnAlarm = isOn;
        if (isOn)
            SoundManager.PlayTurnAlarm();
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

    static void OnButtonToggleRedBadge(bool isOn)
    {
        Options.GameOptions.EnableRedBadges = isOn;
        BadgeController.ForceUpdateBadges();
    }

    static void OnButtonToggleLocalNotifications(bool isOn)
    {
        Options.GameOptions.EnableLocalNotifcations = isOn;
        PushNotifications.OnOptionChanged();
    }

    static void OnButtonToggleOnlyShowLatestVersion(bool isOn)
    {
        Options.GameOptions.OnlyShowLatestVersionStatistics = isOn;
        CombinedStatistics.RaiseStatisticsChangedEvent();
    }

    /// <summary>The lobby's talk is fetched while the game starts.</summary>
    static void OnButtonToggleLobbyChat(bool isOn) => ChatLock.Pass(() =>
    {
        Options.GameOptions.EnableLobbyChat = isOn;
        Options.Save();
        RefreshShown();
        if (isOn)
            Restart();
    }, RefreshShown);

    /// <summary>Ships, sea and menu are made for one of the two, so the game starts anew when the player agrees.</summary>
    static void OnButtonDisplaySettingsChanged(bool isLow)
    {
        var settings = isLow ? DisplaySettings.Low : DisplaySettings.High;
        if (settings == DisplaySettings.High && Options.IsLowMemoryDevice)
            Ask("displaySettings_highWarning", () => ShowProceedToRestartWindow(settings));
        else
            ShowProceedToRestartWindow(settings);
    }

    static void ShowProceedToRestartWindow(DisplaySettings newDisplaySettings) => Ask("warning_gameNeedsRestart", () =>
    {
        Options.GameOptions.DisplaySettings = newDisplaySettings;
        Options.Save();
        Restart();
    });

    static void Restart()
    {
        AdsManager.Instance.DontShowNextInterstitial();
        RestartHandler.RestartApplication();
    }

    /// <summary>Whatever the answer is, the switches then show what holds.</summary>
    static void Ask(string question, Action agreed) => TextWindow.ShowWindow(
        Texts.Of("System/Attention!"), Texts.Of("System/" + question),
        [new TextButtonData(Texts.Of("Windows/No"), RefreshShown, isClose: true), new TextButtonData(Texts.Of("Windows/Yes"), agreed)]);
}
