namespace Quarvel.Corvane.Interface;

/// <summary>The player's settings. Each takes effect and is stored at once.</summary>
public sealed class SettingsPanel : Panel
{
    public required bool isLandscape { get; init; }

    public override string? TrackingId => "Options";

    protected override void Build()
    {
        Kit.Backdrop(Owner);
        var screen = Kit.Box(Owner, "Screen");
        screen.Add(new Column { Padding = Look.CardPadding, Spacing = Look.Margin });
        Kit.Headline(screen, "SETTINGS");
        var list = Kit.List(screen, spacing: Look.Margin).Content!.Owner;
        if (!isLandscape)
        {
            BuildSound(list);
            BuildBattle(list);
            BuildPicture(list);
            return;
        }
        var panes = Kit.Box(list, "Panes");
        panes.Add(new Row { Spacing = Look.Margin, Stretches = false, Align = new(0, 1) });
        var left = Pane();
        BuildSound(left);
        BuildPicture(left);
        BuildBattle(Pane());

        SceneObject Pane()
        {
            var pane = Kit.Column(panes, "Pane", Look.Margin);
            pane.Add(new LayoutItem { PreferredWidth = 0, FlexibleWidth = 1 });
            return pane;
        }
    }

    static void BuildSound(SceneObject parent)
    {
        var card = Kit.Card(parent, name: "Sound");
        Kit.Caption(card, "SOUND");
        Setting(card, "Effects", Options.GameOptions.enableSound, static isOn => Options.GameOptions.enableSound = isOn);
        Setting(card, "Music", Options.GameOptions.enableMusic, static isOn =>
        {
            Options.GameOptions.enableMusic = isOn;
            SoundManager.OnMusicOptionChanged();
        });
        Setting(card, "Signal at my turn", Options.GameOptions.enableTurnAlarm, static isOn => Options.GameOptions.enableTurnAlarm = isOn);
    }

    static void BuildBattle(SceneObject parent)
    {
        var card = Kit.Card(parent, name: "Battle");
        Kit.Caption(card, "BATTLE");
        Setting(card, "Red frame at the enemy's turn", Options.GameOptions.enableRedEnemyFlashing, static isOn => Options.GameOptions.enableRedEnemyFlashing = isOn);
        Setting(card, "Thick line through the middle", Options.GameOptions.enableThickMiddleLineForVectorGrid, static isOn => Options.GameOptions.enableThickMiddleLineForVectorGrid = isOn);
        Setting(card, "Long look at sinking ships", Options.GameOptions.enableActionCamView, static isOn => Options.GameOptions.enableActionCamView = isOn);
        Setting(card, "Results at high speed", Options.GameOptions.enableFastResultsScreen, static isOn => Options.GameOptions.enableFastResultsScreen = isOn);
    }

    static void BuildPicture(SceneObject parent)
    {
        var card = Kit.Card(parent, name: "Picture");
        Kit.Caption(card, "PICTURE");
        Setting(card, "Splashes and wakes", Options.GameOptions.enableWaterEffect, static isOn =>
        {
            Options.GameOptions.enableWaterEffect = isOn;
            OceanEnvironment.RaiseOceanEffectChangedEvent();
        });
        Setting(card, "Flat ships for slow machines", Options.IsLowDisplaySettings, static isOn =>
        {
            Options.GameOptions.displaySettings = isOn ? DisplaySettings.Low : DisplaySettings.High;
            OceanEnvironment.RaiseOceanEffectChangedEvent();
        });
        Setting(card, "High window", !BaseRotationHandler.IsLandscape, static isOn => Options.GameOptions.prefersPortraitOrientation = isOn);
    }

    static void Setting(SceneObject card, string term, bool isOn, Action<bool> set) => Kit.Setting(card, term, isOn, value =>
    {
        set(value);
        Options.Save();
    });
}
