namespace Quarvel.Corvane.Interface;

/// <summary>A pane of the settings. Its cards stand in two columns on a wide screen, below each other on a high one, and scroll.</summary>
public abstract class SettingsPage : Page
{
    /// <summary>On a high screen both are the same column, in which the cards stand in the order in which they were made.</summary>
    protected SceneObject Left { get; private set; } = null!;
    protected SceneObject Right { get; private set; } = null!;

    /// <summary>Makes the cards in the two columns.</summary>
    protected abstract void BuildCards();

    protected override void Build()
    {
        var list = Kit.List(Owner, spacing: Look.Margin).Content!.Owner;
        Left = Right = list;
        if (ParentPanel!.IsLandscape)
        {
            var columns = Kit.Box(list, "Columns");
            columns.Add(new Row { Spacing = Look.Margin, Stretches = false, Align = new(0, 1) });
            Left = Kit.Pane(columns, "Left", Look.Margin);
            Right = Kit.Pane(columns, "Right", Look.Margin);
        }
        BuildCards();
    }

    /// <summary>Brings the open pane up to date. While a window was answered, the menu may have been made anew, and this pane with it.</summary>
    protected static void RefreshShown() => (Panel.CurrentPanel?.CurrentPage as SettingsPage)?.Init();

    protected static SceneObject Card(SceneObject column, string term)
    {
        var card = Kit.Card(column, name: term[(term.LastIndexOf('/') + 1)..]);
        card.Get<Column>()!.Spacing = 4;
        Kit.Caption(card, term);
        return card;
    }
}
