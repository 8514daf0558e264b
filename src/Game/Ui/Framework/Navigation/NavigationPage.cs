namespace Quarvel.Corvane.Interface;

/// <summary>A page of the menu, whose buttons slide in and out with it.</summary>
public abstract class NavigationPage : Page
{
    /// <summary>Holds the page's buttons.</summary>
    protected SceneObject? TfInterface { get; set; }
    protected IReadOnlyList<LargeButton> ListLargeButtons { get; private set; } = [];
    protected IReadOnlyList<SmallSquareButton> ListSmallSquareButtons { get; private set; } = [];

    /// <summary>The menu that holds the page. The back key is meant for the page only while that menu shows.</summary>
    public Panel? ParentPanel { get; set; }

    public override void PopIn(Action? callback = null)
    {
        (ParentPanel as IPageHolder)?.CurrentPage = this;
        base.PopIn(callback);
        LargeButton.PopIn(ListLargeButtons, DurationTransition);
        foreach (var button in ListSmallSquareButtons.Where(static button => button.IsVisible))
            button.PopIn(DurationTransition);
    }

    public override void PopOut(Action? callback = null)
    {
        base.PopOut(callback);
        LargeButton.PopOut(ListLargeButtons, DurationTransition);
        foreach (var button in ListSmallSquareButtons.Where(static button => button.IsVisible))
            button.PopOut(DurationTransition);
    }

    public virtual void OnButtonBack()
    {
        if (PreviousPage.Alive() is { } previous)
            OpenPage(previous, this);
    }

    /// <summary>Acts on the back key; a page from which no way leads back leaves the key to others.</summary>
    protected virtual bool HandleBackKey()
    {
        if (PreviousPage.Alive() is null)
            return false;
        OnButtonBack();
        return true;
    }

    bool IsMenuCurrent => ParentPanel.Alive() is { } menu && Panel.CurrentPanel == menu;

    protected override void Created()
    {
        base.Created();
        ListLargeButtons = TfInterface?.GetAllInTree<LargeButton>(includeInactive: true) ?? [];
        ListSmallSquareButtons = TfInterface?.GetAllInTree<SmallSquareButton>(includeInactive: true) ?? [];
        foreach (var button in ListLargeButtons)
            button.Owner.Active = false;
        foreach (var button in ListSmallSquareButtons)
            button.Owner.GetOrAdd<ElementGroup>().Opacity = 0;
    }

    protected override void Frame()
    {
        var keys = Host.Current.Keys;
        if (!WindowManager.WindowIsVisible && keys.IsPressed(Key.Escape) && IsMenuCurrent && HandleBackKey())
            keys.Take(Key.Escape);
    }
}
