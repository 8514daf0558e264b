namespace Brinewake.Engine;

/// <summary>
/// What the player has done on a screen: how far he has scrolled, what he has typed, which page is open. A screen that is filled or
/// made anew gets it back, in another layout, too: controls are known by their names.
/// </summary>
public sealed class ScreenState
{
    readonly Dictionary<string, object> states = [];

    public ScreenState(SceneObject screen) => Visit(screen, (name, control) => states[name] = control.State);

    public void Restore(SceneObject screen) => Visit(screen, (name, control) =>
    {
        if (states.TryGetValue(name, out var state))
            control.State = state;
    });

    /// <summary>From the outside in, since an opened page may bring controls of its own.</summary>
    static void Visit(SceneObject screen, Action<string, IKeepsState> visit)
    {
        var namesakes = new Dictionary<string, int>();
        Enter(screen);

        void Enter(SceneObject holder)
        {
            foreach (var control in holder.GetAll<IKeepsState>().ToArray())
            {
                var name = $"{holder.Name}:{control.GetType().Name}";
                var number = namesakes[name] = namesakes.GetValueOrDefault(name) + 1;
                visit($"{name}{number}", control);
            }
            foreach (var child in holder.Children.ToArray())
                Enter(child);
        }
    }
}
