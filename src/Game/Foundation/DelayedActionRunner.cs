namespace Quarvel.Corvane;

/// <summary>
/// A delayed call on an object of its own, so that it outlives whoever asked for it, but not the scene. Nothing in the game calls it;
/// <see cref="Component.After"/> does this on an object that stays.
/// </summary>
public sealed class DelayedActionRunner : Component
{
    public static void StartDelayed(Action? container, float delay) =>
        new SceneObject(nameof(DelayedActionRunner)).Add<DelayedActionRunner>().Start(container, delay);

    void Start(Action? container, float delay)
    {
        Run(Steps());

        IEnumerator<Wait> Steps()
        {
            yield return Wait.Seconds(delay);
            container?.Invoke();
            yield return Wait.Frame;
            Owner.Destroy();
        }
    }
}
