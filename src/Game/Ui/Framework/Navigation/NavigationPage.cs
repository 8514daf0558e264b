namespace Quarvel.Corvane.Interface;

/// <summary>A page of the menu, whose buttons slide in and out with it.</summary>
public abstract class NavigationPage : Page
{
    /// <summary>Holds the page's buttons.</summary>
    protected SceneObject? tfInterface { get; set; }
    protected IReadOnlyList<LargeButton> listLargeButtons { get; private set; } = [];
    protected IReadOnlyList<SmallSquareButton> listSmallSquareButtons { get; private set; } = [];

    /// <summary>The menu that holds the page. The back key is meant for the page only while that menu shows.</summary>
    public Panel? parentPanel { get; set; }

    public override void PopIn(Action? callback = null)
    {
        (parentPanel as IPageHolder)?.currentPage = this;
        base.PopIn(callback);
        LargeButton.PopIn(listLargeButtons, durationTransition);
        foreach (var button in listSmallSquareButtons.Where(static button => button.isVisible))
            button.PopIn(durationTransition);
    }

    public override void PopOut(Action? callback = null)
    {
        base.PopOut(callback);
        LargeButton.PopOut(listLargeButtons, durationTransition);
        foreach (var button in listSmallSquareButtons.Where(static button => button.isVisible))
            button.PopOut(durationTransition);
    }

    public virtual void OnButtonBack()
    {
        if (previousPage.Alive() is { } previous)
            OpenPage(previous, this);
    }

    /// <summary>Acts on the back key; a page from which no way leads back leaves the key to others.</summary>
    protected virtual bool HandleBackKey()
    {
        if (previousPage.Alive() is null)
            return false;
        OnButtonBack();
        return true;
    }

    bool IsMenuCurrent => parentPanel.Alive() is { } menu && Panel.currentPanel == menu;

    protected override void Created()
    {
        base.Created();
        listLargeButtons = tfInterface?.GetAllInTree<LargeButton>(includeInactive: true) ?? [];
        listSmallSquareButtons = tfInterface?.GetAllInTree<SmallSquareButton>(includeInactive: true) ?? [];
        foreach (var button in listLargeButtons)
            button.Owner.Active = false;
        foreach (var button in listSmallSquareButtons)
            button.Owner.GetOrAdd<ElementGroup>().Opacity = 0;
    }

    protected override void Frame()
    {
        var keys = Host.Current.Keys;
        if (!WindowManager.WindowIsVisible && keys.IsPressed(Key.Escape) && IsMenuCurrent && HandleBackKey())
            keys.Take(Key.Escape);
    }
}
