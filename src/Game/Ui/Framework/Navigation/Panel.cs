namespace Quarvel.Corvane.Interface;

/// <summary>
/// A full-screen part of a scene. One is current at a time; the next one comes in when the last one has gone, and of several asked for
/// meanwhile the last wins.
/// </summary>
public abstract partial class Panel : Sheet
{
    static Panel? currentPanel;
    static Panel? selectedPanel;
    static Tween? transition;
    static Host? followed;

    public static Panel? CurrentPanel { get => currentPanel.Alive(); set => currentPanel = value; }
    public static Panel? SelectedPanel { get => selectedPanel.Alive(); set => selectedPanel = value; }

    /// <summary>Whether it takes the place of its counterpart now, because the window has turned.</summary>
    internal bool IsReturning { get; private set; }

    /// <summary>Whether any panel is coming or going. One that goes with its scene meanwhile is not.</summary>
    public static bool TransitionPlaying => transition is { IsAlive: true };

    /// <summary>The page that shows, of a panel that has pages. It comes and goes with the panel.</summary>
    public Page? CurrentPage { get; set; }

    /// <summary>Raised with the length of the transition that begins.</summary>
    public event Action<float>? OnStartPopIn;
    public event Action<float>? OnStartPopOut;

    public bool IsLandscape => Manager?.IsLandscape ?? BaseRotationHandler.IsLandscape;
    public virtual bool IsAccessibleFromQuickmenu() => false;

    /// <summary>How much at its upper edge no message may cover.</summary>
    public virtual float HeadHeight => 0;
    public virtual void OnEnterKey() => EnterKey.PressIn(Owner);

    /// <summary>The scene's interface, in which the panel stands.</summary>
    protected InterfaceManager? Manager => Owner.GetInParents<InterfaceManager>();

    protected virtual void OnPlayAudioPopIn() => SoundManager.PlayDefaultPanelTransitionIn();
    protected virtual void OnPlayAudioPopOut() => SoundManager.PlayDefaultPanelTransitionOut();

    public override void PopIn(Action? callback = null)
    {
        Constants.LogDebug($"[Panel:{Owner.Name}] PopIn()");
        CurrentPanel = this;
        OnStartPopIn?.Invoke(DurationTransition);
        if (!IsReturning)
            OnPlayAudioPopIn();
        base.PopIn(callback);
        CurrentPage?.PopIn();
    }

    public override void PopOut(Action? callback = null)
    {
        Constants.LogDebug($"[Panel:{Owner.Name}] PopOut()");
        OnStartPopOut?.Invoke(DurationTransition);
        OnPlayAudioPopOut();
        base.PopOut(callback);
        CurrentPage?.PopOut();
    }

    /// <summary>Stands at once where its counterpart of the other layout stood: the player has not gone anywhere.</summary>
    internal void Return(ScreenState state)
    {
        IsReturning = true;
        PopIn();
        transition?.Complete();
        IsReturning = false;
        state.Restore(Owner);
    }

    /// <summary>Takes over which pages of another panel of the same type are open, and their ways back.</summary>
    internal void TakePages(Panel other)
    {
        var pages = Owner.GetAllInTree<Page>(includeInactive: true);
        CurrentPage = Counterpart(other.CurrentPage);
        foreach (var page in other.Owner.GetAllInTree<Page>(includeInactive: true))
            Counterpart(page)?.PreviousPage = Counterpart(page.PreviousPage);

        Page? Counterpart(Page? page) => pages.Find(own => own.GetType() == page?.GetType());
    }

    protected override void Created()
    {
        ForgetWithScene();
        base.Created();
    }

    protected override Tween Fade(float opacity, Action done) => transition = base.Fade(opacity, done);
    protected override void OnSettled() => OnPanelTransitionFinished(this);

    protected override void CountVisit()
    {
        if (!IsReturning)
            Tracker.Instance.OnShowPanel(TrackingId);
    }

    /// <summary>For panels after which none is current. Another one may have come in meanwhile; that one stays.</summary>
    protected void LeaveScreen()
    {
        if (CurrentPanel == this)
            CurrentPanel = null;
    }

    /// <summary>The next scene begins anew, before its objects come.</summary>
    static void ForgetWithScene()
    {
        if (ReferenceEquals(followed, Host.Current))
            return;
        followed = Host.Current;
        followed.Scenes.Entering += static _ => (SelectedPanel, CurrentPanel, transition) = (null, null, null);
    }
}
