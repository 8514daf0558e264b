namespace Brinewake.Gallery.Halls;

/// <summary>The parts of the kit, as a player sees them.</summary>
sealed class KitPage : Component
{
    protected override void Created()
    {
        var screen = Kit.Screen(Owner, "Windows/Options", back: static () => { });
        var header = screen.Find("Header")!;
        Kit.Counter(header, Icon.Gold, Look.Gold, 1240);
        Kit.Badge(Kit.SquareButton(header, Icon.Help).Owner, new BadgeChatMessage()).SetCount(2);
        var panes = Kit.Panes(screen).Sized(share: 1);
        Controls(Kit.Pane(panes));
        Buttons(Kit.Pane(panes));
    }

    static void Controls(SceneObject pane)
    {
        var tabs = Kit.Tabs(pane);
        tabs.Add("System/Offline", Settings);
        Kit.Badge(tabs.Add("System/Reconnect", static pane => Kit.Text(pane, text: "Nobody is here.")).Owner, new BadgeChatMessage()).SetCount(120);
        tabs.Add("Windows/Options", static pane => Kit.TextField(pane, "Captain Ida"));
    }

    static void Settings(SceneObject pane)
    {
        var settings = Kit.Card(pane);
        Kit.Caption(settings, text: "Sound");
        Kit.Setting(settings, "Effects", isOn: true);
        Kit.Rule(settings);
        Kit.Setting(settings, "Music");
        Kit.Rule(settings);
        Kit.Setting(settings, "Signal at my turn", isOn: true).SetInteractable(false);
        Kit.Slider(settings, 0.6f);
        Kit.TextField(settings, "Captain Ida");
    }

    static void Buttons(SceneObject pane)
    {
        var progress = Kit.Card(pane);
        var row = Kit.Row(progress);
        Kit.Sign(row, Icon.Medal, Look.Gold);
        Kit.Subtitle(row, text: "Lieutenant").Sized(share: 1);
        Kit.Note(row, text: "12,480 / 15,000 XP", align: TextAlign.Right);
        Kit.Bar(progress).SetBars(0.7f, 0.82f);
        Kit.Text(progress, text: "Another <color=#D4AF37>2,520</color> points to the next rank.");
        var options = Kit.Row(pane, "Options");
        Kit.OptionButton(options, "EASY");
        Kit.OptionButton(options, "NORMAL", isChosen: true);
        Kit.OptionButton(options, "HARD");
        var signs = Kit.Row(pane, "Signs");
        foreach (var icon in (Icon[])[Icon.Dice, Icon.Save, Icon.Rotate, Icon.Sound, Icon.Ship, Icon.Trophy])
            Kit.SquareButton(signs, icon);
        signs.Find("Save")!.Get<SmallSquareButton>()!.IsInteractable = false;
        signs.Find("Rotate")!.Get<SmallSquareButton>()!.SelectButton(true);
        var pair = Kit.Row(pane, "Pair");
        Kit.SecondaryButton(pair, "Windows/No");
        Kit.PrimaryButton(pair, "Windows/Yes");
        Kit.GoButton(pane, text: "Start battle", icon: Icon.Play);
    }
}
