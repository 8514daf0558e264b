/*
 * A click scrolls at once to the first anchor of that name in the view's content, or does nothing
 * if none matches.
 */
namespace Quarvel.Corvane.Interface;

/// <summary>Lets a button jump to a named place.</summary>
public sealed class ScrollViewAnchorButton : Component
{
    public required ScrollView ScrollView { get; init; }
    public required string AnchorName { get; init; }

    public void OnButton() => ScrollViewAnchor.Find(ScrollView, AnchorName)?.Show(ScrollView);

    protected override void Created() => Owner.Get<Button>()?.Clicked += OnButton;
}
