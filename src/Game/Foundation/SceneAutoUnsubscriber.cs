namespace Quarvel.Corvane;

/// <summary>
/// Collects what must be undone when the current scene goes, above all subscriptions to static events. Nothing in the game calls it; each
/// component does this in its own <see cref="Component.Destroyed"/>.
/// </summary>
public sealed class SceneAutoUnsubscriber : Singleton<SceneAutoUnsubscriber>
{
    readonly List<Action> actions = [];

    protected override bool IsLasting => false;

    public void Register(Action? cleanupAction)
    {
        if (cleanupAction is not null)
            actions.Add(cleanupAction);
    }

    public void Cleanup()
    {
        var collected = actions.ToArray();
        actions.Clear();
        foreach (var action in collected)
        {
            try
            {
                action();
            }
            catch (Exception exception)
            {
                Host.Current.Log.Error("A clean-up action failed", exception);
            }
        }
    }

    protected override void Destroyed() => Cleanup();
}
