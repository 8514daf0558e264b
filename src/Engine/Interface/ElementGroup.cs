namespace Brinewake.Engine;

/// <summary>Opacity and touch of an element with all below it. Groups within groups multiply.</summary>
public sealed class ElementGroup : Component
{
    public float Opacity { get; set; } = 1;

    /// <summary>Whether the controls inside answer. A group that does not still hides what lies behind it.</summary>
    public bool IsInteractable { get; set; } = true;

    /// <summary>Whether touches end inside at all; otherwise they pass through to what lies behind.</summary>
    public bool TakesTouches { get; set; } = true;

    public Tween FadeTo(float opacity, float seconds) => new(this, seconds, () =>
    {
        var from = Opacity;
        return t => Opacity = from + ((opacity - from) * t);
    });

    internal static bool Allows(Component control)
    {
        for (var at = control.Owner; at is not null; at = at.Parent)
        {
            if (at.Get<ElementGroup>() is { IsRunning: true, IsInteractable: false })
                return false;
        }
        return true;
    }
}
