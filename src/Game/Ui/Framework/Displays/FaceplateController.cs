namespace Quarvel.Corvane.Interface;

/// <summary>Covers the whole screen while scenes change.</summary>
public sealed class FaceplateController : Component
{
    const float Seconds = 0.3f;
    ElementGroup group = null!;

    /// <summary>Shows at once: what it hides must not be seen.</summary>
    public void Show()
    {
        Tween.Kill(Owner);
        Owner.Active = true;
        (group.Opacity, group.TakesTouches) = (1, true);
    }

    /// <summary>Fades, and lets the player already touch what lies behind.</summary>
    public void Hide()
    {
        Tween.Kill(Owner);
        group.TakesTouches = false;
        Tween.Value(Owner, group.Opacity, 0, Seconds, opacity => group.Opacity = opacity).WhenDone(() => Owner.Active = false);
    }

    protected override void Created()
    {
        Kit.Backdrop(Owner);
        Kit.Spinner(Owner);
        group = Owner.GetOrAdd<ElementGroup>();
        Owner.Active = false;
    }
}
