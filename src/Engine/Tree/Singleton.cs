namespace Brinewake.Engine;

/// <summary>
/// A component of which the running host has one. Asking for it finds the one in the scene or makes an object of its name.
/// A second one destroys its own object.
/// </summary>
public abstract class Singleton<T> : Component where T : Singleton<T>, new()
{
    /// <summary>Whether the singleton's object survives the change of scenes.</summary>
    protected virtual bool IsLasting => true;

    public static T Instance => Existing ?? new SceneObject(typeof(T).Name).Add<T>();

    /// <summary>The instance, or none; never makes one.</summary>
    public static T? Existing
    {
        get
        {
            var held = Host.Current.Singletons;
            if (held.TryGetValue(typeof(T), out var found) && !found.IsDestroyed)
                return (T)found;
            var inScene = Host.Current.Scenes.Find<T>();
            if (inScene is not null)
                held[typeof(T)] = inScene;
            return inScene;
        }
    }

    public static bool IsAvailable => Existing is not null;

    protected override void Created()
    {
        var held = Host.Current.Singletons;
        if (held.TryGetValue(typeof(T), out var other) && !other.IsDestroyed && !ReferenceEquals(other, this))
        {
            Owner.Destroy();
            return;
        }
        held[typeof(T)] = this;
        if (IsLasting)
            Owner.KeepAcrossScenes();
        Awakened();
    }

    /// <summary>Runs in place of Created, for the one instance that stays.</summary>
    protected virtual void Awakened() { }
}
