namespace Brinewake.Gallery.Halls;

/// <summary>The pages that small machines have in place of the carousel.</summary>
public sealed class PlainMenu : Hall
{
    internal override IEnumerator<Wait> Enter()
    {
        Options.GameOptions.DisplaySettings = DisplaySettings.Low;
        yield return Load(BaseRotationHandler.StartScene);
        yield return For<MainNavigationPanel>();
    }

    public void Plain() { }
    public IEnumerator<Wait> GameTypes() => Open<GameTypePage>();
    public IEnumerator<Wait> LocalModes() => Open<LocalMultiplayerPage>();
    public IEnumerator<Wait> Difficulties() => Open<DifficultyPage>();

    static IEnumerator<Wait> Open<T>() where T : MenuPage
    {
        var menu = (MainNavigationPanel)Panel.CurrentPanel!;
        menu.CurrentPage!.OpenPage(menu.GetPage<T>()!);
        yield return Wait.Until(() => menu.CurrentPage is T);
    }
}
