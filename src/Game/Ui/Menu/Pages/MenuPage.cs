namespace Quarvel.Corvane.Interface;

/// <summary>A page of plain buttons, as the menu has them with low display settings.</summary>
public abstract class MenuPage : Page
{
    /// <summary>So many buttons fit below the header of a wide screen.</summary>
    const int MostThatFit = 3;

    /// <summary>Stacks the buttons, below the way back and the page's name if it has one. A long list scrolls.</summary>
    protected SceneObject BuildList(string? term = null, bool isLong = false)
    {
        var list = TfInterface = Kit.Column(Owner, "List");
        list.Get<Column>()!.Align = new(0, 1);
        if (term is not null)
            Kit.Header(list, term, () => ParentPanel?.GoBack());
        return isLong ? Kit.List(list, "Buttons").Content!.Owner : list;
    }

    /// <summary>A button for each mode of this kind that is there.</summary>
    protected void BuildModes(string term, Predicate<Mode> isOfKind)
    {
        var modes = ModeStart.Modes.Where(mode => isOfKind(mode) && mode.IsThere).ToList();
        var list = BuildList(term, modes.Count > MostThatFit);
        foreach (var mode in modes)
            Kit.LargeButton(list, mode.Name, mode.Begin, mode.Note, mode.Sign);
    }

    protected void OpenPage<T>() where T : MenuPage
    {
        if ((ParentPanel as MainNavigationPanel)?.GetPage<T>() is { } page)
            OpenPage(page);
    }
}
