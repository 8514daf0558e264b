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

    /// <summary>A button for each mode of this kind that is there.</summary>
    protected void BuildModes(string term, Predicate<Mode> isOfKind)
    {
        var list = BuildList(term);
        foreach (var mode in ModeStart.Modes.Where(mode => isOfKind(mode) && mode.IsThere))
            Kit.LargeButton(list, mode.Name, mode.Begin, mode.Note, mode.Sign);
    }

    protected void OpenPage<T>() where T : MenuPage
    {
        if ((ParentPanel as MainNavigationPanel)?.GetPage<T>() is { } page)
            OpenPage(page);
    }
}
