namespace Quarvel.Corvane.Interface;

/// <summary>A part of the screen that comes and goes: what panels and pages have in common.</summary>
public abstract class Sheet : Component
{
    Action? callbackPopIn;
    Action? callbackPopOut;
    ElementGroup group = null!;

    public float DurationTransition { get; init; } = 0.25f;

    /// <summary>The name by which visits are counted; none for sheets that are not.</summary>
    public virtual string? TrackingId => null;

    /// <summary>Holds the large buttons that slide in and out with the sheet.</summary>
    protected SceneObject? TfInterface { get; set; }
    protected IReadOnlyList<LargeButton> ListLargeButtons { get; private set; } = [];

    /// <summary>Whether the sheet fades in. One that hides what nobody may see covers it from its first frame.</summary>
    protected virtual bool FadesIn => true;

    public void SetPopInCallback(Action? callback) => callbackPopIn = callback;
    public void SetPopOutCallback(Action? callback) => callbackPopOut = callback;

    /// <summary>Makes what stands on the sheet.</summary>
    protected virtual void Build() { }
    protected virtual void OnPopInCompleted() { }
    protected virtual void OnPopOutCompleted() { }

    /// <summary>Runs after everything that waited for the sheet.</summary>
    protected virtual void OnSettled() { }
    protected abstract void CountVisit();

    public virtual void PopIn(Action? callback = null)
    {
        callback ??= callbackPopIn;
        Owner.Active = true;
        // The second of two quick clicks still means what stood here before.
        group.IsInteractable = false;
        LargeButton.PopIn(ListLargeButtons, DurationTransition);
        if (!FadesIn)
            group.Opacity = 1;
        Fade(1, () =>
        {
            group.IsInteractable = true;
            callbackPopIn = null;
            OnPopInCompleted();
            CountVisit();
            callback?.Invoke();
            OnSettled();
        });
    }

    public virtual void PopOut(Action? callback = null)
    {
        callback ??= callbackPopOut;
        // Who leaves listens to nobody any more.
        group.IsInteractable = false;
        LargeButton.PopOut(ListLargeButtons, DurationTransition);
        Fade(0, () =>
        {
            callbackPopOut = null;
            Owner.Active = false;
            OnPopOutCompleted();
            callback?.Invoke();
        });
    }

    /// <summary>A transition takes the place of the last one, whose end then never comes.</summary>
    protected virtual Tween Fade(float opacity, Action done)
    {
        Tween.Kill(Owner);
        return Tween.Value(Owner, group.Opacity, opacity, DurationTransition, value => group.Opacity = value)
            .With(Ease.Linear).WhenDone(done);
    }

    protected override void Created()
    {
        if (Owner.Element is null)
            Owner.Add(new Element()).Fill();
        group = Owner.GetOrAdd<ElementGroup>();
        group.Opacity = 0;
        Build();
        ListLargeButtons = TfInterface?.GetAllInTree<LargeButton>(includeInactive: true) ?? [];
        foreach (var button in ListLargeButtons)
            button.Owner.Active = false;
        Owner.Active = false;
    }
}
