namespace Quarvel.Corvane;

public static class EngineExtensions
{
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
}
