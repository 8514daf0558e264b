namespace Brinewake.Engine;

/// <summary>A set of root objects that comes and goes together.</summary>
public sealed class Scene
{
    internal Scene(string name, bool lasting = false) => (Name, IsLasting) = (name, lasting);

    public string Name { get; }

    /// <summary>Whether this is the home of what survives the change of scenes.</summary>
    public bool IsLasting { get; }
    public IReadOnlyList<SceneObject> Roots => RootList;
    internal List<SceneObject> RootList { get; } = [];

    internal void Add(SceneObject root) => RootList.Add(root);

    internal void Clear()
    {
        while (RootList.Count > 0)
            RootList[^1].Destroy();
    }
}
