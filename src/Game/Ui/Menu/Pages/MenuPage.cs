namespace Quarvel.Corvane.Interface;

/// <summary>A page of plain buttons, as the menu has them with low display settings.</summary>
public abstract class MenuPage : Page
{
    /// <summary>Stacks the buttons, below the way back and the page's name if it has one.</summary>
    protected SceneObject BuildList(string? term = null)
    {
        var list = TfInterface = Kit.Column(Owner, "List");
        list.Get<Column>()!.Align = new(0, 1);
        if (term is not null)
            Kit.Header(list, term, () => ParentPanel?.GoBack());
        return list;
    }

    protected void OpenPage<T>() where T : MenuPage
    {
        if ((ParentPanel as MainNavigationPanel)?.GetPage<T>() is { } page)
            OpenPage(page);
    }
}
