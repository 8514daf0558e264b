/*
 * Lays out one clickable tray per chapter of InstructionsBook, with icon, title and note. A click
 * only hands the chapter's index page to the caller's callback, which decides how to open it.
 */
namespace Quarvel.Corvane.Interface;

/// <summary>The chapters of the help book beside each other, each with what it is about.</summary>
static class InstructionsChapters
{
    const float Height = 84;

    public static void Make(SceneObject parent, int columns, Action<InstructionsPageType> opened)
    {
        var grid = Kit.Grid(parent, columns, Height, "Chapters");
        foreach (var (index, icon, _, _) in InstructionsBook.Chapters)
        {
            var entry = MakeEntry(grid, index, opened);
            // MakeEntry has already put the text column into the row, so the icon is moved to the
            // front to stand before it.
            Kit.Sign(entry, icon, Look.Foam, 34).Owner.SiblingIndex = 0;
            // Looked up by the name that MakeEntry gives the column; both must change together.
            Kit.Note(entry.Find("Texts")!, InstructionsBook.TitleOf(index) + " note");
        }
    }

    static SceneObject MakeEntry(SceneObject grid, InstructionsPageType page, Action<InstructionsPageType> opened)
    {
        var entry = Kit.Tray(grid, name: page.ToString());
        entry.Add(new Row { Padding = new(16, 8, 12, 8), Spacing = 14, Stretches = false, Align = new(0, 0.5f) });
        Kit.Subtitle(Kit.Column(entry, "Texts", 0).Sized(0, share: 1), InstructionsBook.TitleOf(page), name: "Title").Wraps = false;
        entry.Add(new Button()).Clicked += () => opened(page);
        return entry;
    }
}
