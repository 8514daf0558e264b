using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>
/// A full-screen part of a scene. One is current at a time; the next one comes in when the last one has gone, and of several asked for
/// meanwhile the last wins.
/// </summary>
public abstract partial class Panel : Component
{
    static Panel? _currentPanel;
    static Panel? _selectedPanel;
    static Host? followed;
    Action? callbackPopIn;
    Action? callbackPopOut;
    Vector3 onscreenAnchoredPosition3D;

    public static Panel? currentPanel { get => _currentPanel.Alive(); set => _currentPanel = value; }
    public static Panel? selectedPanel { get => _selectedPanel.Alive(); set => _selectedPanel = value; }

    /// <summary>Whether any panel is coming or going.</summary>
    public static bool transitionPlaying { get; set; }

    /// <summary>Where the way back leads.</summary>
    public Panel? previousPanel { get; set; }
    public float durationTransition { get; init; } = 0.25f;

    /// <summary>Holds the large buttons that slide in and out with the panel.</summary>
    protected SceneObject? tfInterface { get; set; }
    protected IReadOnlyList<LargeButton> listLargeButtons { get; private set; } = [];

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
        transitionPlaying = true;
        currentPanel = this;
        OnStartPopIn?.Invoke(durationTransition);
        callback ??= callbackPopIn;
        Owner.Active = true;
        Owner.Element!.Position3D = onscreenAnchoredPosition3D;
        LargeButton.PopIn(listLargeButtons, durationTransition);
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
        transitionPlaying = true;
        OnStartPopOut?.Invoke(durationTransition);
        callback ??= callbackPopOut;
        LargeButton.PopOut(listLargeButtons, durationTransition);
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
        listLargeButtons = tfInterface?.GetAllInTree<LargeButton>(includeInactive: true) ?? [];
        foreach (var button in listLargeButtons)
            button.Owner.Active = false;
        Owner.Active = false;
    }

    protected override void Frame()
    {
        if (previousPanel.Alive() is null || transitionPlaying || currentPanel != this || WindowManager.WindowIsVisible || Chat.ChatView.isVisible
            || Host.Current.Keys.Focus.Alive() is not null)
            return;
        if (Host.Current.Keys.Take(Key.Escape))
            ClosePanel();
    }

    /// <summary>For panels after which none is current. Another one may have come in meanwhile; that one stays.</summary>
    protected void LeaveScreen()
    {
        if (currentPanel == this)
            currentPanel = null;
    }

    /// <summary>A transition takes the place of the panel's last one, whose end then never comes.</summary>
    void Wait(Action done)
    {
        Tween.Kill(Owner);
        Tween.Timer(Owner, durationTransition, () =>
        {
            transitionPlaying = false;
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
            transitionPlaying = false;
            (selectedPanel, currentPanel) = (null, null);
        };
    }
}
