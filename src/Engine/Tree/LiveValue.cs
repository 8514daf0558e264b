namespace Brinewake.Engine;

/// <summary>
/// A value together with the event that tells of its changes. It is declared where both are, so that whoever shows the value only calls
/// <see cref="Component.Follow"/>.
/// </summary>
public sealed class LiveValue<T>
{
    readonly Func<T> read;
    readonly Func<Action<T>, Action> subscribe;

    public LiveValue(Func<T> read, Action<Action<T>> add, Action<Action<T>> remove)
    {
        this.read = read;
        subscribe = changed =>
        {
            add(changed);
            return () => remove(changed);
        };
    }

    /// <summary>For events that do not bring the value along.</summary>
    public LiveValue(Func<T> read, Action<Action> add, Action<Action> remove)
    {
        this.read = read;
        subscribe = changed =>
        {
            var told = () => changed(read());
            add(told);
            return () => remove(told);
        };
    }

    public T Current => read();

    /// <summary>Hears of each change, until the returned action is called.</summary>
    internal Action Subscribe(Action<T> changed) => subscribe(changed);
}
