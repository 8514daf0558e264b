using System.Numerics;

namespace Quarvel.Corvane.Interface;

public abstract partial class Window
{
    WindowSize defaultWindowSize = null!;
    WindowSize? wantedSize;
    float? landscapeWidth;

    /// <summary>The width that the content's anchors share out on a wide screen; 0 leaves it to the screen.</summary>
    protected float referenceWidthLandscape { get; init; } = 580;

    /// <summary>Gives the content a part of the screen for the next showing; none its own.</summary>
    public void SetWindowSize(WindowSize? size) => wantedSize = size;

    /// <summary>
    /// Places the content. On a wide screen it stands in the middle and keeps the width of its first showing there. It grows beyond
    /// its part of the screen when its texts need the room.
    /// </summary>
    public virtual void Init()
    {
        var (min, max) = wantedSize ?? defaultWindowSize;
        var (position, width) = (Vector2.Zero, 0f);
        if (WindowManager.Instance is { isLandscape: true } manager)
        {
            if (wantedSize is null && tfContent.Owner.Get<LandscapeAnchorOverride>() is { } wide)
            {
                (tfContent.AnchorMin, tfContent.AnchorMax) = (min, max);
                (min, max) = (wide.GetAnchorMin(), wide.GetAnchorMax());
            }
            position.X = manager.leftPadding * 0.5f;
            if (referenceWidthLandscape > 0)
            {
                width = landscapeWidth ??= referenceWidthLandscape * (max.X - min.X);
                min.X = max.X = 0.5f;
            }
        }
        (tfContent.AnchorMin, tfContent.AnchorMax, tfContent.Position) = (min, max, position);
        tfContent.SizeDelta = new Vector2(width, 0);
        StackLongButtons();
        if (tfContent.Owner.Get<Column>() is not { } column)
            return;
        var most = Owner.Element!.Height - (2 * Look.Margin);
        var missing = Math.Min(column.PreferredHeight(tfContent.Width), most) - tfContent.Height;
        if (missing > 0)
            tfContent.SizeDelta = new Vector2(width, missing);
    }

    /// <summary>Buttons whose titles do not fit beside each other stand below each other.</summary>
    void StackLongButtons()
    {
        if (tfBottomButtons is not { } buttons || buttons.Get<Row>() is not { } row || buttons.Get<Column>() is not { } column)
            return;
        var titles = buttons.GetAllInTree<NormalButton>().ConvertAll(static button => button.title?.PreferredWidth ?? 0);
        var room = tfContent.Width - (2 * Look.Margin) + Look.Gap;
        var fits = titles.TrueForAll(title => title + (2 * Kit.TitleMargin) + Look.Gap <= room / titles.Count);
        (row.On, column.On) = fits ? (true, false) : (false, true);
    }

    /// <summary>The usual body: a dimmed screen and a card that stacks what is put into it.</summary>
    protected SceneObject BuildBody(WindowSize? size = null)
    {
        var background = Kit.Box(Owner, "Background");
        imageBackground = background.Add(new Picture { Tint = Look.Dim, TakesTouches = true });
        background.Add(new Button()).Clicked += () => OnButtonBackground();
        var content = Kit.Card(Owner, height: 0, name: "Content");
        content.Get<Column>()!.Spacing = Look.Margin;
        tfContent = content.Element!;
        (tfContent.AnchorMin, tfContent.AnchorMax) = size ?? WindowSize.Default;
        return content;
    }

    /// <summary>The row at the foot: the close button and room for up to three others.</summary>
    protected void BuildButtons(SceneObject body, int count = 3)
    {
        var row = tfBottomButtons = Kit.Row(body, "Buttons");
        row.Add(new Column { Spacing = Look.Gap, On = false });
        closeButton = Kit.SecondaryButton(row, "Windows/Close");
        for (var i = 1; i <= count; i++)
            Kit.SecondaryButton(row, name: $"Button{i}").Owner.Active = false;
    }
}
