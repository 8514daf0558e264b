using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>
/// A full-screen part of a scene. One is current at a time; the next one comes in when the last one has gone, and of several asked for
/// meanwhile the last wins.
/// </summary>
public abstract partial class Panel : Component
{
    static Panel? currentPanel;
    static Panel? selectedPanel;
    static Host? followed;
    Action? callbackPopIn;
    Action? callbackPopOut;
    Vector3 onscreenAnchoredPosition3D;

    public static Panel? CurrentPanel { get => currentPanel.Alive(); set => currentPanel = value; }
    public static Panel? SelectedPanel { get => selectedPanel.Alive(); set => selectedPanel = value; }

    /// <summary>Whether any panel is coming or going.</summary>
    public static bool TransitionPlaying { get; set; }

    /// <summary>Where the way back leads.</summary>
    public Panel? PreviousPanel { get; set; }
    public float DurationTransition { get; init; } = 0.25f;

    /// <summary>Holds the large buttons that slide in and out with the panel.</summary>
    protected SceneObject? TfInterface { get; set; }
    protected IReadOnlyList<LargeButton> ListLargeButtons { get; private set; } = [];

    /// <summary>Raised with the length of the transition that begins.</summary>
    public event Action<float>? OnStartPopIn;
    public event Action<float>? OnStartPopOut;

    /// <summary>The name by which visits are counted; none for panels that are not.</summary>
    public virtual string? TrackingId => null;
    public virtual bool IsAccessibleFromQuickmenu() => false;

    public void SetPopInCallback(Action? callback) => callbackPopIn = callback;
    public void SetPopOutCallback(Action? callback) => callbackPopOut = callback;
    public virtual void SetActive(bool active) => Owner.Active = active;

    /// <summary>Makes what stands on the panel.</summary>
    protected virtual void Build() { }
    protected virtual void OnPopInCompleted() { }
    protected virtual void OnPopOutCompleted() { }
    protected virtual void OnPlayAudioPopIn() => SoundManager.PlayDefaultPanelTransitionIn();
    protected virtual void OnPlayAudioPopOut() => SoundManager.PlayDefaultPanelTransitionOut();

    public virtual void PopIn(Action? callback = null)
    {
        Constants.LogDebug($"[Panel:{Owner.Name}] PopIn()");
        TransitionPlaying = true;
        CurrentPanel = this;
        OnStartPopIn?.Invoke(DurationTransition);
        callback ??= callbackPopIn;
        Owner.Active = true;
        Owner.Element!.Position3D = onscreenAnchoredPosition3D;
        LargeButton.PopIn(ListLargeButtons, DurationTransition);
        OnPlayAudioPopIn();
        Wait(() =>
        {
            OnPopInCompleted();
            UserEvents.Tracker.Instance.OnShowPanel(this);
            callback?.Invoke();
            callbackPopIn = null;
            OnPanelTransitionFinished(this);
        });
    }

    public virtual void PopOut(Action? callback = null)
    {
        Constants.LogDebug($"[Panel:{Owner.Name}] PopOut()");
        TransitionPlaying = true;
        OnStartPopOut?.Invoke(DurationTransition);
        callback ??= callbackPopOut;
        LargeButton.PopOut(ListLargeButtons, DurationTransition);
        OnPlayAudioPopOut();
        Wait(() =>
        {
            Owner.Active = false;
            OnPopOutCompleted();
            callback?.Invoke();
            callbackPopOut = null;
        });
    }

    protected override void Created()
    {
        ForgetWithScene();
        var element = Owner.Element ?? Owner.Add(new Element()).Fill();
        Build();
        onscreenAnchoredPosition3D = element.Position3D;
        ListLargeButtons = TfInterface?.GetAllInTree<LargeButton>(includeInactive: true) ?? [];
        foreach (var button in ListLargeButtons)
            button.Owner.Active = false;
        Owner.Active = false;
    }

    protected override void Frame()
    {
        if (PreviousPanel.Alive() is null || TransitionPlaying || CurrentPanel != this || WindowManager.WindowIsVisible || Chat.ChatView.IsVisible
            || Host.Current.Keys.Focus.Alive() is not null)
            return;
        if (Host.Current.Keys.Take(Key.Escape))
            ClosePanel();
    }

    /// <summary>For panels after which none is current. Another one may have come in meanwhile; that one stays.</summary>
    protected void LeaveScreen()
    {
        if (CurrentPanel == this)
            CurrentPanel = null;
    }

    /// <summary>A transition takes the place of the panel's last one, whose end then never comes.</summary>
    void Wait(Action done)
    {
        Tween.Kill(Owner);
        Tween.Timer(Owner, DurationTransition, () =>
        {
            TransitionPlaying = false;
            done();
        });
    }

    /// <summary>
    /// A panel that goes with its scene in the middle of a transition never ends it. The next scene begins anew, before its objects come.
    /// </summary>
    static void ForgetWithScene()
    {
        if (ReferenceEquals(followed, Host.Current))
            return;
        followed = Host.Current;
        followed.Scenes.Entering += static _ =>
        {
            TransitionPlaying = false;
            (SelectedPanel, CurrentPanel) = (null, null);
        };
    }
}
