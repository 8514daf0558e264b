/*
 * Builds a grid of picture tiles: one per chapter on the start page, otherwise one per available
 * page of the chapter that PageType names. BuildContent creates the grid first, because AddTile
 * puts its tiles there and collects their pictures. Arrange then goes through these pictures to
 * fit them to portrait or landscape.
 */
using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>The first page of the help book with its chapters, and that of a chapter with its pages, each with its picture in small.</summary>
public sealed class InstructionsIndexPage : InstructionsPage
{
    /// <summary>
    /// Pictures are drawn once at this size and only scaled afterwards, so a change of layout needs
    /// no new drawing.
    /// </summary>
    static readonly Vector2 drawnSize = new(440, 250);
    readonly List<SceneObject> pictures = [];
    GridLayout grid = null!;

    protected override void BuildContent(SceneObject content)
    {
        var isStart = PageType == InstructionsPageType.Start;
        grid = Kit.Grid(Kit.List(content).Content!.Owner, 2, drawnSize.Y, isStart ? "Chapters" : "Entries").Get<GridLayout>()!;
        if (isStart)
            foreach (var (index, icon, _, pages) in InstructionsBook.Chapters)
            {
                // A chapter borrows the picture of its first page, so its list of pages must not
                // be empty.
                var chapter = AddTile(index, pages[0], icon);
                var note = Kit.Note(chapter, InstructionsBook.TitleOf(index) + " note", align: TextAlign.Center);
                (note.Wraps, note.Overflow) = (false, TextOverflow.Shrink);
            }
        else
            foreach (var page in InstructionsBook.PagesOf(PageType))
                AddTile(page, page, InstructionsBook.ChapterOf(PageType)!.Icon);
        content.Add(new TwoLayouts { Portrait = () => Arrange(2, 216, 136), Landscape = () => Arrange(3, 160, 88) });
    }

    /// <param name="icon">Stands for a page that has only words.</param>
    SceneObject AddTile(InstructionsPageType page, InstructionsPageType pictured, Icon icon)
    {
        var tile = Kit.Tray(grid.Owner, name: page.ToString());
        tile.Add(new Column { Padding = new(8), Spacing = 2, Align = new(0.5f) });
        var picture = Kit.Box(Kit.Box(tile, "Picture"), "Drawn");
        picture.Element!.Place(new(0.5f), new(0.5f), new(0.5f), default, drawnSize);
        picture.Add(new ElementGroup { TakesTouches = false });
        pictures.Add(picture);
        HelpPictures.Draw(pictured, picture);
        // Nothing was drawn for this page, so the chapter's icon fills half the height, 125 of
        // 250.
        if (!picture.Children.Any())
            Kit.Sign(picture, icon, Look.Foam, drawnSize.Y / 2);
        Kit.Subtitle(tile, InstructionsBook.TitleOf(page), align: TextAlign.Center, name: "Title").Wraps = false;
        tile.Add(new Button()).Clicked += () => OpenNextPage(page);
        return tile;
    }

    /// <summary>
    /// Sizes the cells, then shrinks each picture by the ratio of the wanted height to the drawn
    /// one. In portrait 136 / 250 gives 0.544, so 440 becomes about 239 wide. The parent box gets
    /// the height itself, since the drawn box keeps its full size beneath the scale.
    /// </summary>
    void Arrange(int columns, float height, float pictureHeight)
    {
        (grid.Columns, grid.CellSize) = (columns, new(100, height));
        foreach (var picture in pictures)
        {
            picture.Parent!.Sized(height: pictureHeight);
            picture.Pose.Scale = new(pictureHeight / drawnSize.Y);
        }
    }
}
