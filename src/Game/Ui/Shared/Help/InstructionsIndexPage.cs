namespace Quarvel.Corvane.Interface;

/// <summary>The first page of the help book with its chapters, and that of a chapter with its pages.</summary>
public sealed class InstructionsIndexPage : InstructionsPage
{
    const int Columns = 2;
    const float RowHeight = 68;

    protected override void BuildContent(SceneObject content)
    {
        var list = Kit.List(content).Content!.Owner;
        if (PageType == InstructionsPageType.Start)
        {
            InstructionsChapters.Make(list, Columns, OpenNextPage);
            return;
        }
        var grid = Kit.Grid(list, Columns, RowHeight, "Entries");
        foreach (var page in InstructionsBook.PagesOf(PageType))
            InstructionsChapters.MakeEntry(grid, page, OpenNextPage);
    }
}
