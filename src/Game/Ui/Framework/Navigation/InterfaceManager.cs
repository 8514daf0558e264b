namespace Quarvel.Corvane.Interface;

/// <summary>The root of a scene's interface: the canvas, and above everything on it the windows.</summary>
public abstract class InterfaceManager : Component
{
    /// <summary>Everything of the scene but its windows.</summary>
    protected SceneObject Screens { get; private set; } = null!;

    /// <summary>Makes the scene's screens.</summary>
    protected abstract void Build();

    protected override void Created()
    {
        Owner.GetOrAdd<Canvas>();
        Screens = Kit.Box(Owner, nameof(Screens));
        new SceneObject("Windows", Owner).Add(new WindowManager());
        Owner.Add(new TooltipManagerExtension());
        Build();
    }
}
