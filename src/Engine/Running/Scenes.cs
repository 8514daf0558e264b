namespace Brinewake.Engine;

/// <summary>The scenes by name. Loading one replaces everything but what is marked to last.</summary>
public sealed class Scenes
{
    readonly Dictionary<string, Action> builders = [];
    SceneLoad? pending;

    public Scene Current { get; private set; } = new("");
    public Scene Lasting { get; } = new("Lasting", lasting: true);

    /// <summary>Raised when a scene is about to go, with its objects still there.</summary>
    public event Action<Scene>? Unloading;

    /// <summary>Raised before the first object of a new scene is created.</summary>
    public event Action<Scene>? Entering;

    /// <summary>Raised when a new scene's objects stand.</summary>
    public event Action<Scene>? Loaded;

    public void Register(string name, Action build) => builders[name] = build;

    /// <summary>Asks for a scene; it stands at the beginning of a later frame. A second request replaces the first.</summary>
    public SceneLoad Load(string name)
    {
        if (!builders.ContainsKey(name))
            throw new ArgumentException($"There is no scene \"{name}\".");
        return pending = new SceneLoad(name);
    }

    /// <summary>All objects at the roots, those that last included.</summary>
    public IEnumerable<SceneObject> Roots => Current.Roots.Concat(Lasting.Roots);

    /// <summary>The first such component that the scenes hold.</summary>
    public T? Find<T>(bool includeInactive = false) where T : class
    {
        return In(Current) ?? In(Lasting);

        T? In(Scene scene)
        {
            foreach (var root in scene.RootList)
            {
                if (root.GetInTree<T>(includeInactive) is { } found)
                    return found;
            }
            return null;
        }
    }

    public List<T> FindAll<T>(bool includeInactive = false) where T : class =>
        [.. Roots.ToArray().SelectMany(root => root.GetAllInTree<T>(includeInactive))];

    /// <summary>The first active object of this name.</summary>
    public SceneObject? FindObject(string name) => FindObject(candidate => candidate.Name == name);

    public SceneObject? FindObject(Func<SceneObject, bool> accept, bool includeInactive = false) =>
        Roots.ToArray().Select(root => root.FindInTree(accept, includeInactive)).FirstOrDefault(found => found is not null);

    internal void FinishLoading()
    {
        if (pending is not { } load)
            return;
        pending = null;
        Guarded.Tell("The end of a scene could not be handled", Unloading, Current);
        Current.Clear();
        Host.Current.Assets.ForgetUnused();
        Current = new Scene(load.Name);
        Guarded.Tell("The beginning of a scene could not be handled", Entering, Current);
        Guarded.Run($"The scene \"{load.Name}\" could not be built", builders[load.Name]);
        load.IsDone = true;
        Guarded.Tell("A new scene could not be handled", Loaded, Current);
    }

    internal void Clear()
    {
        Current.Clear();
        Lasting.Clear();
        Current.Clear(); // what those that last have left behind
    }
}
