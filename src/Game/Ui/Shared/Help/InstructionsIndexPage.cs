namespace Quarvel.Corvane.Interface;

/// <summary>The first page with all chapters, and that of a chapter with its pages.</summary>
public sealed class InstructionsIndexPage : InstructionsPage
{
    const float RowHeight = 84;
    const float LeastWidth = 250;

    protected override void BuildContent(SceneObject content)
    {
        var isStart = PageType == InstructionsPageType.Start;
        var list = Kit.List(content).Content!.Owner;
        var grid = Kit.Grid(list, ParentWidth / LeastWidth < 3 ? 2 : 3, RowHeight, "Entries");
        foreach (var page in isStart ? InstructionsBook.Chapters.Select(static chapter => chapter.Index) : InstructionsBook.PagesOf(PageType))
            Add(grid, page, isStart);
    }

    void Add(SceneObject grid, InstructionsPageType page, bool isChapter)
    {
        var entry = Kit.Tray(grid, name: page.ToString());
        entry.Add(new Row { Padding = new(16, 8, 12, 8), Spacing = 14, Stretches = false, Align = new(0, 0.5f) });
        if (isChapter)
            Kit.Sign(entry, InstructionsBook.ChapterOf(page)!.Icon, Look.Foam, 34);
        var texts = Kit.Column(entry, "Texts", 0).Sized(0, share: 1);
        Kit.Subtitle(texts, InstructionsBook.TitleOf(page), name: "Title").Wraps = false;
        if (isChapter)
            Kit.Note(texts, InstructionsBook.TitleOf(page) + " note");
        entry.Add(new Button()).Clicked += () => OpenNextPage(page);
        if (isChapter && InstructionsBook.ChapterOf(page)!.Anchor is { } anchor)
            entry.Add(new ScrollViewAnchor { AnchorName = anchor });
    }

    float ParentWidth => Owner.Element!.Width;
}
