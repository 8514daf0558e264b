namespace Quarvel.Corvane.Interface;

/// <summary>Keeps the places of hidden parts in a row or a column, so that the others stay where they are.</summary>
public sealed class LayoutGroupPlaceholderObserver : Component
{
    readonly List<(SceneObject Part, SceneObject Placeholder)> pairs = [];

    public required IReadOnlyList<SceneObject> ObservedObjects { get; init; }

    protected override void Created()
    {
        foreach (var part in ObservedObjects)
        {
            var placeholder = new SceneObject($"{part.Name} [Placeholder]", part.Parent) { Active = !part.Active };
            placeholder.Add(new Element()).Size = part.Element!.Size;
            if (part.Get<LayoutItem>() is { } asked)
            {
                placeholder.Add(new LayoutItem
                {
                    MinWidth = asked.MinWidth, MinHeight = asked.MinHeight, PreferredWidth = asked.PreferredWidth,
                    PreferredHeight = asked.PreferredHeight, FlexibleWidth = asked.FlexibleWidth, FlexibleHeight = asked.FlexibleHeight,
                });
            }
            placeholder.SiblingIndex = part.SiblingIndex;
            pairs.Add((part, placeholder));
        }
    }

    protected override void Frame()
    {
        foreach (var (part, placeholder) in pairs)
            placeholder.Active = !part.Active;
    }
}
