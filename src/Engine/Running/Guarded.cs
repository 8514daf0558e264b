namespace Brinewake.Engine;

/// <summary>Calls what may fail: the failure is logged, and neither the other receivers nor the frame pay for it.</summary>
static class Guarded
{
    public static void Run(string failure, Action action)
    {
        try
        {
            action();
        }
        catch (Exception exception)
        {
            Host.Current.Log.Error(failure, exception);
        }
    }

    public static void Tell<T>(string failure, Action<T>? receivers, T news)
    {
        foreach (var receiver in Delegate.EnumerateInvocationList(receivers))
        {
            try
            {
                receiver(news);
            }
            catch (Exception exception)
            {
                Host.Current.Log.Error(failure, exception);
            }
        }
    }

    public static void Tell(string failure, Action? receivers)
    {
        foreach (var receiver in Delegate.EnumerateInvocationList(receivers))
            Run(failure, receiver);
    }
}
