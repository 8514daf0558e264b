namespace Brinewake.Engine;

/// <summary>A set of root objects that comes and goes together.</summary>
public sealed class Scene
{
    const int MostRounds = 10;

    internal Scene(string name, bool lasting = false) => (Name, IsLasting) = (name, lasting);

    public string Name { get; }

    /// <summary>Whether this is the home of what survives the change of scenes.</summary>
    public bool IsLasting { get; }
    public IReadOnlyList<SceneObject> Roots => RootList;
    internal List<SceneObject> RootList { get; } = [];

    internal void Add(SceneObject root) => RootList.Add(root);

    /// <summary>Destroys everything, and what is made at that; an object that comes back each time goes without a farewell.</summary>
    internal void Clear()
    {
        for (var round = 0; RootList.Count > 0; round++)
        {
            foreach (var root in Enumerable.Reverse(RootList.ToArray()))
            {
                if (round < MostRounds)
                    root.Destroy();
                else if (root.Leave())
                    Host.Current.Log.Warning($"{root.Path} was made again whenever it was destroyed.");
            }
        }
    }
}
