namespace Quarvel.Corvane.Interface;

/// <summary>Covers the whole screen while scenes change.</summary>
public sealed class FaceplateController : Component
{
    const float Seconds = 0.3f;

    /// <summary>A new screen makes its pictures in its first frames, which take long.</summary>
    public const int FramesToSettle = 5;
    ElementGroup group = null!;
    Routine? lifting;

    /// <summary>Shows at once: what it hides must not be seen.</summary>
    public void Show()
    {
        Tween.Kill(Owner);
        lifting?.Stop();
        Owner.Active = true;
        (group.Opacity, group.TakesTouches) = (1, true);
    }

    /// <summary>Fades, at once or some frames later, and lets the player already touch what lies behind.</summary>
    public void Hide(int framesBefore = 0)
    {
        if (!Owner.Active)
            return;
        Tween.Kill(Owner);
        lifting?.Stop();
        group.TakesTouches = false;
        lifting = Run(Lift(framesBefore));
    }

    IEnumerator<Wait> Lift(int framesBefore)
    {
        for (; framesBefore > 0; framesBefore--)
            yield return Wait.Frame;
        Tween.Value(Owner, group.Opacity, 0, Seconds, opacity => group.Opacity = opacity).WhenDone(() => Owner.Active = false);
    }

    protected override void Created()
    {
        Kit.Backdrop(Owner, isSoonGone: true);
        Kit.Spinner(Owner);
        group = Owner.GetOrAdd<ElementGroup>();
        Owner.Active = false;
    }
}
