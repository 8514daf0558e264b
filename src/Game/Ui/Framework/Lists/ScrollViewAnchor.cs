namespace Quarvel.Corvane.Interface;

/// <summary>A named place in a long text or list.</summary>
public sealed class ScrollViewAnchor : Component
{
    ScrollView? waiting;

    public required string AnchorName { get; init; }

    /// <summary>Units by which the place lies further up.</summary>
    public float Offset { get; init; }

    /// <summary>Goes to the first anchor of this name in the next frame, when what has just been opened is laid out.</summary>
    public static void ScrollToAnchor(ScrollView scrollView, string anchorName) => Find(scrollView, anchorName)?.waiting = scrollView;

    internal static ScrollViewAnchor? Find(ScrollView scrollView, string name) =>
        scrollView.Content?.Owner.GetAllInTree<ScrollViewAnchor>().Find(anchor => anchor.AnchorName == name);

    internal void Show(ScrollView scrollView) => scrollView.ScrollTo(Owner.Element!, Offset + (Owner.Element!.Height / 2));

    protected override void Frame()
    {
        if (waiting.Alive() is { } view)
            Show(view);
        waiting = null;
    }
}
