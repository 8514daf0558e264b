namespace Brinewake.Gallery.Halls;

/// <summary>The pages that small machines have in place of the fleet and the list of ways to play.</summary>
public sealed class PlainMenu : Hall
{
    internal override IEnumerator<Wait> Enter()
    {
        Options.GameOptions.DisplaySettings = DisplaySettings.Low;
        NetworkerTypes.Online = static () => new OnlineNetworker();
        yield return Load(BaseRotationHandler.StartScene);
        yield return For<MainNavigationPanel>();
    }

    public void Plain() { }
    public IEnumerator<Wait> GameTypes() => Open<GameTypePage>();
    public IEnumerator<Wait> OnlineModes() => Open<OnlineMultiplayerPage>();
    public IEnumerator<Wait> LocalGame() => Open<WifiMultiplayerPage>();
    public IEnumerator<Wait> LocalModes() => Open<LocalMultiplayerPage>();
    public IEnumerator<Wait> Difficulties() => Open<DifficultyPage>();

    /// <summary>Where no ship is drawn in the round, its picture fills the screen.</summary>
    public IEnumerator<Wait> PlainShips()
    {
        MadeUp.BuildShips();
        BlueprintsPanel.ShowShip(Profile.GetBlueprint(UnitType.Battleship, FleetType.Japanese, 0)!);
        yield return For<BlueprintsPanel>();
    }

    static IEnumerator<Wait> Open<T>() where T : MenuPage
    {
        var menu = (MainNavigationPanel)Panel.CurrentPanel!;
        menu.CurrentPage!.OpenPage(menu.GetPage<T>()!);
        yield return Wait.Until(() => menu.CurrentPage is T);
    }
}
