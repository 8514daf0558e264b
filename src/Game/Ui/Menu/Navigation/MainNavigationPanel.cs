using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>The first panel of the menu with low display settings: plain pages in place of the fleet and the list of ways to play.</summary>
public sealed class MainNavigationPanel : Panel
{
    const float Edge = 24;
    const float ColumnWidth = 390;
    const float PagesHeight = 380;
    readonly List<MenuPage> pages = [];
    MenuHeader header = null!;

    public T? GetPage<T>() where T : MenuPage
    {
        var page = pages.Find(static page => page is T);
        if (page is null)
            Host.Current.Log.Error($"Page Type <{typeof(T).Name}> not found in MainNavigationPanel's pages List!");
        return (T?)page;
    }

    /// <summary>Opens a page where the menu consists of pages, and answers whether it does.</summary>
    public static bool TryOpen<T>() where T : MenuPage
    {
        if (StartInterfaceManager.GetPanel(typeof(MainNavigationPanel)) is not MainNavigationPanel menu)
            return false;
        menu.Open(menu.GetPage<T>());
        return true;
    }

    public void SetPageById(string id)
    {
        if (id == "sp")
            Open(GetPage<GameTypePage>());
        else if (id == "qm" && OnlineMultiplayerPage.IsThere)
            Open(GetPage<OnlineMultiplayerPage>());
    }

    public override void PopIn(Action? callback = null)
    {
        MainNavBar.Show();
        header.Refresh();
        base.PopIn(callback);
    }

    protected override void Build()
    {
        header = MenuHeader.Make(Owner, IsLandscape);
        var ship = Kit.Box(Owner, "Ship").Add(new TitleLogo()).Owner.Element!;
        Balances.Make(Owner, IsLandscape);
        var holder = Kit.Box(Owner, "Pages");
        if (IsLandscape)
        {
            header.Owner.Element!.Place(new(0, 1), new(0, 1), new(0, 1), new(Edge, -Edge), new(ColumnWidth, MenuHeader.Height));
            holder.Element!.Place(default, new(0, 1), default, new(Edge, Edge), new(ColumnWidth, -MenuHeader.Height - (3 * Edge)));
            ship.Fill(ColumnWidth + (3 * Edge), 2 * Edge, 2 * Edge, 2 * Edge);
        }
        else
        {
            header.Owner.Element!.Place(new(0, 1), Vector2.One, new(0.5f, 1), new(0, -Edge), new(-2 * Edge, MenuHeader.Height));
            holder.Element!.Place(default, new(1, 0), new(0.5f, 0), new(0, Edge), new(-2 * Edge, PagesHeight));
            ship.Fill(2 * Edge, PagesHeight + (2 * Edge), 2 * Edge, MenuHeader.Height + (2 * Edge));
        }
        QMStart.Make(Owner);
        CurrentPage = Add("Start", new StartPage());
        Add("Game type", new GameTypePage());
        Add("Online", new OnlineMultiplayerPage());
        Add("Local", new LocalMultiplayerPage());
        Add("Wifi", new WifiMultiplayerPage());
        Add("Bluetooth", new BluetoothMultiplayerPage());
        Add("Difficulty", new DifficultyPage());
        Add("Share", new ShareAndLikePage());

        T Add<T>(string name, T page) where T : MenuPage
        {
            pages.Add(page);
            return Kit.Box(holder, name).Add(page);
        }
    }

    void Open(MenuPage? page)
    {
        if (page is not null && page != CurrentPage)
            CurrentPage!.OpenPage(page);
    }
}
