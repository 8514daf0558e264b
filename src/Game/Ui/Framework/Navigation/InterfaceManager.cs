namespace Quarvel.Corvane.Interface;

/// <summary>The root of a scene's interface: the canvas, its panels, and above everything the windows.</summary>
public abstract class InterfaceManager : Component
{
    readonly Dictionary<Type, Func<Panel>> panels = [];

    /// <summary>Which of the two layouts the screens have.</summary>
    public bool IsLandscape { get; protected set; } = BaseRotationHandler.IsLandscape;

    /// <summary>Everything of the scene but its windows.</summary>
    protected SceneObject Screens { get; private set; } = null!;

    /// <summary>The panel of exactly this type.</summary>
    public virtual Panel? FindPanel(Type type) => panels.GetValueOrDefault(type)?.Invoke();

    /// <summary>The way out of the scene, where no way back is left.</summary>
    public virtual void Leave() { }

    /// <summary>Makes the scene's screens.</summary>
    protected abstract void Build();

    protected T Get<T>() where T : Panel => (T)panels[typeof(T)]();

    /// <summary>Adds a panel to the scene. It is made when it is first asked for.</summary>
    protected void Offer<T>(SceneObject holder, string name, Func<T> make) where T : Panel
    {
        T? made = null;
        panels[typeof(T)] = () => made.Alive() ?? (made = Kit.Box(holder, name).Add(make()));
    }

    protected void Offer<T>(SceneObject holder, string name) where T : Panel, new() => Offer(holder, name, static () => new T());

    protected override void Created()
    {
        Owner.GetOrAdd<Canvas>();
        Screens = Kit.Box(Owner, nameof(Screens));
        new SceneObject("Windows", Owner).Add(new WindowManager());
        Kit.Box(Owner, "Notices").Add(new Notices());
        Owner.Add(new TooltipManagerExtension());
        Build();
    }

    /// <summary>Takes the keys for what stands above the panels, such as a chat; false while nothing does.</summary>
    protected virtual bool TakeKeys() => false;

    /// <summary>The keys belong to the window that shows, else to the panel; the one that leads back belongs to the scene, too.</summary>
    protected override void Frame()
    {
        if (WindowManager.WindowIsVisible || WindowManager.AreHeldBack || Panel.TransitionPlaying)
            return;
        if (TakeKeys())
            return;
        if (Panel.CurrentPanel is { } shown)
            shown.OnEnterKey();
        else
            EnterKey.PressIn(Screens, takesTheOnlyOne: false);
        if (!Host.Current.Keys.Take(Key.Escape))
            return;
        if (Panel.CurrentPanel is { } panel)
            panel.GoBack();
        else
            Leave();
    }
}
