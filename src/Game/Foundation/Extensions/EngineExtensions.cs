namespace Quarvel.Corvane;

/// <summary>Routines for a single deferred call. The caller starts them on one of its components, with which they end.</summary>
public static class EngineExtensions
{
    public static IEnumerator<Wait> CallMethodOnWaitForSeconds(object? obj, Action? methodContainer, float delay) =>
        Call(obj, methodContainer, Wait.Seconds(delay));

    public static IEnumerator<Wait> CallMethodOnWaitForEndOfFrame(object? obj, Action? methodContainer) =>
        Call(obj, methodContainer, Wait.EndOfFrame);

    public static IEnumerator<Wait> CallMethodOnWaitForPhysicsStep(object? obj, Action? methodContainer) =>
        Call(obj, methodContainer, Wait.Tick);

    /// <summary>Gives all models below an object copies of their materials with this queue; one that several share is copied once.</summary>
    public static void ChangeRenderQueueInMaterialsRecursively(SceneObject tf, int queue)
    {
        var copies = new Dictionary<Material, Material>();
        foreach (var model in tf.GetAllInTree<Model3D>())
        {
            if (!copies.TryGetValue(model.Material, out var copy))
            {
                copies[model.Material] = copy = model.Material.Copy();
                copy.Queue = queue;
            }
            model.Material = copy;
        }
    }

    /// <summary>For answers that may come late: the action no longer runs when this component is gone.</summary>
    public static Action WhileAlive(this Component component, Action action) => () =>
    {
        if (!component.IsDestroyed)
            action();
    };

    public static Action<T> WhileAlive<T>(this Component component, Action<T> action) => value =>
    {
        if (!component.IsDestroyed)
            action(value);
    };

    static IEnumerator<Wait> Call(object? owner, Action? action, Wait wait)
    {
        yield return wait;
        if (owner is not (null or Component { IsDestroyed: true } or SceneObject { IsDestroyed: true }))
            action?.Invoke();
    }
}
