namespace Quarvel.Corvane;

/// <summary>The door through which other threads reach the game: what they post runs at the beginning of the next frame.</summary>
public static class MainThreadDispatcher
{
    public static void RunOnMainThread(Action? action)
    {
        if (action is not null)
            Host.Served.Post(action);
    }

    public static void RunOnMainThread<T>(Action<T> action, T data) => RunOnMainThread(() => action(data));
}
