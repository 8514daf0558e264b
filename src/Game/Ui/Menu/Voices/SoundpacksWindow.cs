namespace Quarvel.Corvane.Interface;

/// <summary>All sound packs in a list. The news leads here.</summary>
public sealed class SoundpacksWindow : Window<SoundpacksWindow>
{
    SoundpacksListController listController = null!;

    public static void ShowWindow(WindowPriority priority = WindowPriority.None) => Open(priority);

    /// <summary>Lets links and news open it.</summary>
    public static void Link() => WindowManager.LinkedWindows[nameof(SoundpacksWindow)] = static _ => ShowWindow(WindowPriority.Alert);

    protected override void Build()
    {
        var body = BuildBody(WindowSize.MediumLarge);
        Kit.Headline(body, "Settings/Voices on the bridge", align: TextAlign.Center);
        listController = Kit.Box(body, "Packs").Sized(share: 1).Add(new SoundpacksListController());
        BuildButtons(body, count: 0);
    }

    protected override void Fill() => listController.Init();
}
