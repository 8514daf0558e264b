namespace Quarvel.Corvane.Interface;

/// <summary>A screen within a panel.</summary>
public abstract class Page : Component
{
    const float LockSeconds = 3;
    Action? callbackPopIn;
    Action? callbackPopOut;

    public float DurationTransition { get; init; } = 0.25f;

    /// <summary>Where the way back leads: the page from which this one was opened first.</summary>
    public Page? PreviousPage { get; set; }

    /// <summary>Whether the page hides until it is opened.</summary>
    public bool DisableOnAwake { get; init; } = true;

    /// <summary>Raised at the end of each pop-in.</summary>
    public event Action? OnShowEvent;

    public virtual string? TrackingId => null;

    public void SetPopInCallback(Action? callback) => callbackPopIn = callback;
    public void SetPopOutCallback(Action? callback) => callbackPopOut = callback;

    /// <summary>Makes what stands on the page.</summary>
    protected virtual void Build() { }

    /// <summary>Brings the page up to date; runs at the beginning of each pop-in.</summary>
    protected virtual void Init() { }
    protected virtual void OnPopInCompleted() { }
    protected virtual void OnPopOutCompleted() { }

    public virtual void PopIn(Action? callback = null)
    {
        callback ??= callbackPopIn;
        Owner.Active = true;
        Init();
        Wait(() =>
        {
            OnPopInCompleted();
            UserEvents.Tracker.Instance.OnShowPage(this);
            callback?.Invoke();
            OnShowEvent?.Invoke();
            callbackPopIn = null;
        });
    }

    public virtual void PopOut(Action? callback = null)
    {
        callback ??= callbackPopOut;
        Wait(() =>
        {
            Owner.Active = false;
            OnPopOutCompleted();
            callback?.Invoke();
            callbackPopOut = null;
        });
    }

    /// <summary>Lets a page take the place of the current one.</summary>
    public virtual void OpenPage(Page page, Page? current)
    {
        if (current is null)
        {
            page.PopIn();
            return;
        }
        page.PreviousPage ??= current;
        current.PopOut(() => page.PopIn());
    }

    /// <summary>Keeps a button from being pressed again while its answer is on the way.</summary>
    protected static void DisableButton(Button button) => button.IsInteractable = false;

    protected void EnableButtonDelayed(Button button) =>
        Run(EngineExtensions.CallMethodOnWaitForSeconds(button, () => button.IsInteractable = true, LockSeconds));

    protected override void Created()
    {
        if (Owner.Element is null)
            Owner.Add(new Element()).Fill();
        Build();
        if (DisableOnAwake)
            Owner.Active = false;
    }

    void Wait(Action done)
    {
        Tween.Kill(Owner);
        Tween.Timer(Owner, DurationTransition, done);
    }
}
