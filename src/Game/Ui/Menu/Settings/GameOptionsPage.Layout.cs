namespace Quarvel.Corvane.Interface;

public sealed partial class GameOptionsPage
{
    readonly List<Setting> settings = [];

    /// <summary>A switch, what it stands for, and when it is offered.</summary>
    sealed record Setting(CheckSliderButton Switch, Func<bool> IsOn, Func<bool>? IsOffered);

    protected override void BuildCards()
    {
        BuildSound(Left);
        BuildBattle(Right);
        BuildPicture(Left);
        BuildBadges(Right);
    }

    void BuildSound(SceneObject parent)
    {
        var card = Card(parent, "SOUND");
        Add(card, "Effects", static () => Options.GameOptions.EnableSound, static isOn => Options.GameOptions.EnableSound = isOn);
        Add(card, "Music", static () => Options.GameOptions.EnableMusic, OnButtonToggleMusic);
        Add(card, "Voices", static () => Options.GameOptions.EnableVoiceOver, static isOn => Options.GameOptions.EnableVoiceOver = isOn);
        Add(card, "Signal at my turn", static () => Options.GameOptions.EnableTurnAlarm, static isOn => Options.GameOptions.EnableTurnAlarm = isOn);
    }

    void BuildBattle(SceneObject parent)
    {
        var card = Card(parent, "BATTLE");
        Add(card, "Red frame at the enemy's turn", static () => Options.GameOptions.EnableRedEnemyFlashing, static isOn => Options.GameOptions.EnableRedEnemyFlashing = isOn);
        Add(card, "Thick line through the middle", static () => Options.GameOptions.EnableThickMiddleLineForVectorGrid, OnButtonToggleVectorGridThickMiddleLine, HasFullPicture);
        Add(card, "Camera on sinking ships", static () => Options.GameOptions.EnableActionCamView, static isOn => Options.GameOptions.EnableActionCamView = isOn, HasFullPicture);
        Add(card, "Results at high speed", static () => Options.GameOptions.EnableFastResultsScreen, static isOn => Options.GameOptions.EnableFastResultsScreen = isOn);
        Add(card, "Results turn their pages", static () => Options.GameOptions.EnableAutoSkipPagesInResultScreen, static isOn => Options.GameOptions.EnableAutoSkipPagesInResultScreen = isOn);
        Add(card, "Quick start in the menu", static () => Options.GameOptions.EnableQuickstartButton, static isOn => Options.GameOptions.EnableQuickstartButton = isOn, static () => !HasFullPicture());
    }

    void BuildPicture(SceneObject parent)
    {
        var card = Card(parent, "PICTURE");
        Add(card, "Moving water", static () => Options.GameOptions.EnableWaterEffect, OnButtonToggleWaterEffect, HasFullPicture);
        Add(
            card, "Moving water under the boards", static () => Options.GameOptions.EnableWaterEffectForGrid, OnButtonToggleWaterEffectForGrid,
            static () => HasFullPicture() && Options.GameOptions.EnableWaterEffect);
        Add(card, "Flat ships for slow machines", static () => Options.IsLowDisplaySettings, OnButtonDisplaySettingsChanged);
        Add(card, "High window", static () => !BaseRotationHandler.IsLandscape, static isOn => Options.GameOptions.PrefersPortraitOrientation = isOn);
    }

    void BuildBadges(SceneObject parent)
    {
        var card = Card(parent, "WHAT IS NEW");
        Add(card, "Red badges", static () => Options.GameOptions.EnableRedBadges, OnButtonToggleRedBadges);
        ClearBadgesButton.Make(card);
    }

    static bool HasFullPicture() => !Options.IsLowDisplaySettings;

    void Add(SceneObject card, string term, Func<bool> isOn, Action<bool> set, Func<bool>? isOffered = null)
    {
        var button = Kit.Setting(card, term, switched: value =>
        {
            set(value);
            Options.Save();
            Refresh();
        });
        button.Owner.Parent!.GetInTree<Label>()!.Wraps = false;
        settings.Add(new Setting(button, isOn, isOffered));
    }

    void Refresh()
    {
        foreach (var setting in settings)
        {
            setting.Switch.IsOn = setting.IsOn();
            setting.Switch.Owner.Parent!.Active = setting.IsOffered?.Invoke() ?? true;
        }
    }
}
