using System.Numerics;

namespace Quarvel.Corvane.Interface;

public abstract partial class Window
{
    /// <summary>Of a wide window in which a sentence stands in the place of its list.</summary>
    const float WidthOfWords = 520;
    WindowSize? defaultWindowSize;
    WindowSize? wantedSize;
    float? landscapeWidth;

    /// <summary>The width that the content's anchors share out on a wide screen; 0 leaves it to the screen.</summary>
    protected float ReferenceWidthLandscape { get; init; } = 580;

    /// <summary>The list that fills the window: one of a few entries makes it lower.</summary>
    protected RowList? MainList { get; set; }

    /// <summary>Gives the content a part of the screen for the next showing; none its own.</summary>
    public void SetWindowSize(WindowSize? size) => wantedSize = size;

    /// <summary>
    /// Places the content. On a wide screen it stands in the middle and keeps the width of its first showing there. It grows beyond
    /// its part of the screen when its texts need the room.
    /// </summary>
    public virtual void Init()
    {
        var size = wantedSize ?? defaultWindowSize!;
        var (min, max) = WindowManager.Instance is { IsLandscape: true } ? size.Wide ?? size : size;
        var (position, width) = (Vector2.Zero, 0f);
        if (WindowManager.Instance is { IsLandscape: true } manager)
        {
            position.X = manager.LeftPadding * 0.5f;
            if (ReferenceWidthLandscape > 0)
            {
                var room = Owner.Element!.Width - manager.LeftPadding - (2 * Look.Margin);
                width = Math.Min(landscapeWidth ??= ReferenceWidthLandscape * (max.X - min.X), room);
                if (MainList is { Count: 0 })
                    width = Math.Min(width, WidthOfWords);
                min.X = max.X = 0.5f;
            }
        }
        (TfContent.AnchorMin, TfContent.AnchorMax, TfContent.Position) = (min, max, position);
        TfContent.SizeDelta = new Vector2(width, 0);
        StackLongButtons();
        if (TfContent.Owner.Get<Column>() is not { } column)
            return;
        var most = Owner.Element!.Height - (2 * Look.Margin);
        var (usual, height) = (TfContent.Height, Math.Min(column.PreferredHeight(TfContent.Width), most));
        if (MainList is { } list)
        {
            // A wide screen is low, so there a longer list may have all of it.
            usual = Math.Min(
                WindowManager.Instance is { IsLandscape: true } ? most : usual,
                height + list.PreferredHeight(TfContent.Width - column.Padding.X - column.Padding.Z + list.Owner.Element!.SizeDelta.X));
        }
        height = Math.Max(usual, height);
        var middle = (min.Y + max.Y) / 2 * Owner.Element!.Height;
        (TfContent.SizeDelta, TfContent.Position) =
            (new Vector2(width, height - TfContent.Height), position with { Y = Math.Max(0, Look.Margin + (height / 2) - middle) });
    }

    /// <summary>Places the content on a screen that has changed its size, and leaves it as the player has set it.</summary>
    internal void FollowScreen()
    {
        var state = new ScreenState(Owner);
        Init();
        state.Restore(Owner);
    }

    /// <summary>
    /// Buttons whose titles do not fit beside each other stand below each other, the one that is meant on top and the way out at the foot.
    /// </summary>
    void StackLongButtons()
    {
        if (TfBottomButtons is not { } buttons || buttons.Get<Row>() is not { } row || buttons.Get<Column>() is not { } column)
            return;
        var titles = buttons.GetAllInTree<NormalButton>().ConvertAll(static button => button.Title?.PreferredWidth ?? 0);
        var room = TfContent.Width - (2 * Look.Margin) + Look.Gap;
        var fits = titles.TrueForAll(title => title + (2 * Kit.TitleMargin) + Look.Gap <= room / titles.Count);
        (row.On, column.On) = fits ? (true, false) : (false, true);
    }

    /// <summary>The usual body: a dimmed screen and a card that stacks what is put into it.</summary>
    protected SceneObject BuildBody(WindowSize? size = null)
    {
        var background = Kit.Box(Owner, "Background");
        ImageBackground = background.Add(new Picture { Tint = Look.Dim, TakesTouches = true });
        background.Add(new Button()).Clicked += () => OnButtonBackground();
        var content = Kit.Card(Owner, height: 0, name: "Content");
        content.Get<Plate>()!.Image = Plates.Sheet;
        content.Get<Column>()!.Spacing = Look.Margin;
        TfContent = content.Element!;
        defaultWindowSize = size ?? WindowSize.Default;
        return content;
    }

    /// <summary>The row at the foot: the close button and room for up to three others.</summary>
    protected void BuildButtons(SceneObject body, int count = 3)
    {
        var row = TfBottomButtons = Kit.Row(body, "Buttons");
        row.Add(new Column { Spacing = Look.Gap, IsReversed = true, On = false });
        CloseButton = Kit.SecondaryButton(row, "Windows/Close");
        for (var i = 1; i <= count; i++)
            Kit.SecondaryButton(row, name: $"Button{i}").Owner.Active = false;
    }
}
