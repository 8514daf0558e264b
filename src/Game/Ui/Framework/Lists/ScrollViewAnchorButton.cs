namespace Quarvel.Corvane.Interface;

/// <summary>Lets a button jump to a named place.</summary>
public sealed class ScrollViewAnchorButton : Component
{
    public required ScrollView scrollView { get; init; }
    public required string anchorName { get; init; }

    public void OnButton() => ScrollViewAnchor.Find(scrollView, anchorName)?.Show(scrollView);

    protected override void Created() => Owner.Get<Button>()?.Clicked += OnButton;
}
