namespace Brinewake.Gallery;

/// <summary>Lists all screens and leads to the one that is tapped. What is typed leaves only the names that hold it.</summary>
sealed class Catalogue : Component
{
    const float EntryHeight = 56;
    SceneObject list = null!;

    protected override void Created()
    {
        var screen = Kit.Column(Owner, "Screen", Look.Margin);
        screen.Element!.Fill(Look.Margin, Look.Margin, Look.Margin, Look.Margin);
        Kit.Note(screen, text: "Type a part of a name. Home leads back here, End shows a screen anew, Tab turns the window.");
        Kit.TextField(screen).Changed += Fill;
        list = Kit.List(screen, spacing: Look.Margin).Content!.Owner;
        Fill("");
    }

    void Fill(string words)
    {
        foreach (var old in list.Children.ToArray())
            old.Destroy();
        var found = Exhibit.All.Where(exhibit => exhibit.Title.Contains(words, StringComparison.OrdinalIgnoreCase));
        foreach (var hall in found.GroupBy(static exhibit => exhibit.Hall))
        {
            Kit.Caption(list, text: hall.Key.GetType().Name);
            var grid = Kit.Grid(list, 3, EntryHeight);
            foreach (var exhibit in hall)
                Kit.SecondaryButton(grid, text: exhibit.Title, clicked: () => Guide.Instance.Show(exhibit), name: exhibit.Name);
        }
    }
}
