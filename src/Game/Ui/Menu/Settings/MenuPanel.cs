namespace Quarvel.Corvane.Interface;

/// <summary>The tab of everything that is no game: the settings in four panes, and above them what waits to be read.</summary>
public sealed class MenuPanel : Panel
{
    const float FadeSeconds = 0.2f;
    readonly List<(NormalToggleButton Heading, SettingsPage Page)> panes = [];

    public override string? TrackingId => "Menu";

    /// <summary>Turns to one of the panes. The panel itself is opened by whoever wants it to show.</summary>
    public void Choose<T>() where T : SettingsPage => Choose(panes.Find(static pane => pane.Page is T).Page);

    public override void PopIn(Action? callback = null)
    {
        MainNavBar.Show();
        FleetRepresentator.ShowFleet(false);
        Light(CurrentPage!);
        base.PopIn(callback);
    }

    /// <summary>Some switches only set their option; it is stored here at the latest.</summary>
    public override void PopOut(Action? callback = null)
    {
        Options.Save();
        base.PopOut(callback);
    }

    protected override void Build()
    {
        Kit.Backdrop(Owner);
        var screen = Kit.Box(Owner, "Screen");
        screen.Add(new Column { Padding = Look.CardPadding, Spacing = Look.Margin });
        var header = Kit.Row(screen, "Header", Look.ButtonHeight, Look.Margin);
        // On a wide screen the tab beside it says it, and the height is needed.
        if (!IsLandscape)
            Kit.Headline(header, "SETTINGS").Sized(share: 1);
        var headings = Kit.Row(IsLandscape ? header : screen, "Headings", spacing: 0);
        if (IsLandscape)
            headings.Add(new LayoutItem { PreferredWidth = 0, FlexibleWidth = 1 });
        Kit.Row(header, "Entries", spacing: Look.Gap).Add(new MenuEntries());
        var holder = Kit.Box(screen, "Panes").Sized(share: 1);
        Add("Game", new GameOptionsPage { DurationTransition = FadeSeconds });
        Add("Account", new AccountsPage { DurationTransition = FadeSeconds });
        Add("Language", new LanguagePage { DurationTransition = FadeSeconds });
        Add("Help", new HelpPage { DurationTransition = FadeSeconds });
        CurrentPage = panes[0].Page;

        void Add<T>(string name, T page) where T : SettingsPage =>
            panes.Add((Kit.Tab(headings, "Settings/" + name, Choose<T>), Kit.Box(holder, name).Add(page)));
    }

    void Choose(SettingsPage page)
    {
        if (page == CurrentPage)
            return;
        var last = CurrentPage!;
        CurrentPage = page;
        // Before the panel comes, there is nothing to turn.
        if (CurrentPanel != this)
            return;
        last.PopOut();
        last.Owner.Active = false;
        Light(page);
        page.PopIn();
    }

    void Light(Page page) => panes.ForEach(pane => pane.Heading.IsOn = pane.Page == page);
}
