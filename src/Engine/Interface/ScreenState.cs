namespace Brinewake.Engine;

/// <summary>
/// What the player has done on a screen: how far he has scrolled, what he has typed, which page is open. A screen that is filled or
/// made anew gets it back; controls are known by their names.
/// </summary>
public sealed class ScreenState
{
    readonly Dictionary<string, object> states = [];

    public ScreenState(SceneObject screen) => Visit(screen, "", (path, control) => states[path] = control.State);

    public void Restore(SceneObject screen) => Visit(screen, "", (path, control) =>
    {
        if (states.TryGetValue(path, out var state))
            control.State = state;
    });

    /// <summary>From the outside in, since an opened page may bring controls of its own.</summary>
    static void Visit(SceneObject holder, string path, Action<string, IKeepsState> visit)
    {
        foreach (var control in holder.GetAll<IKeepsState>().ToArray())
            visit($"{path}:{control.GetType().Name}", control);
        var namesakes = new Dictionary<string, int>();
        foreach (var child in holder.Children.ToArray())
        {
            var number = namesakes[child.Name] = namesakes.GetValueOrDefault(child.Name) + 1;
            Visit(child, $"{path}/{child.Name}{number}", visit);
        }
    }
}
