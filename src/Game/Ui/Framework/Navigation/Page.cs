namespace Quarvel.Corvane.Interface;

/// <summary>A screen within a panel.</summary>
public abstract class Page : Sheet
{
    const float LockSeconds = 3;

    /// <summary>The player has not gone anywhere: his window has turned.</summary>
    bool isReturning;

    /// <summary>Where the way back leads: the page from which this one was opened first.</summary>
    public Page? PreviousPage { get; set; }

    /// <summary>Raised at the end of each pop-in.</summary>
    public event Action? OnShowEvent;

    /// <summary>Whether analytics take it for a panel.</summary>
    protected virtual bool CountsAsPanel => false;

    protected Panel? ParentPanel => Owner.GetInParents<Panel>();

    /// <summary>Brings the page up to date; runs at the beginning of each pop-in.</summary>
    protected virtual void Init() { }

    public override void PopIn(Action? callback = null)
    {
        ParentPanel?.CurrentPage = this;
        isReturning = ParentPanel is { IsReturning: true };
        Init();
        base.PopIn(callback);
    }

    /// <summary>Lets another page take the place of this one.</summary>
    public void OpenPage(Page page)
    {
        page.PreviousPage ??= this;
        PopOut(() => page.PopIn());
    }

    /// <summary>Goes back to the page before, and answers whether there is one.</summary>
    public virtual bool GoBack()
    {
        if (PreviousPage.Alive() is not { } previous)
            return false;
        PopOut(() => previous.PopIn());
        return true;
    }

    /// <summary>Keeps a button from being pressed again while its answer is on the way.</summary>
    protected static void DisableButton(Button button) => button.IsInteractable = false;

    protected void EnableButtonDelayed(Button button) =>
        Run(EngineExtensions.CallMethodOnWaitForSeconds(button, () => button.IsInteractable = true, LockSeconds));

    protected override void OnSettled() => OnShowEvent?.Invoke();

    protected override void CountVisit()
    {
        if (isReturning)
            return;
        if (CountsAsPanel)
            Tracker.Instance.OnShowPanel(TrackingId);
        else
            Tracker.Instance.OnShowPage(TrackingId);
    }
}
