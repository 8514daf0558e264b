namespace Brinewake.Engine;

public sealed partial class SceneObject
{
    /// <summary>The object's first component of this class or one derived from it.</summary>
    public T? Get<T>() where T : class
    {
        foreach (var component in components)
        {
            if (component is T found)
                return found;
        }
        return null;
    }

    public T GetOrAdd<T>() where T : Component, new() => Get<T>() ?? Add<T>();

    public IEnumerable<T> GetAll<T>() where T : class => components.OfType<T>();

    /// <summary>The first such component on this object or the nearest above it.</summary>
    public T? GetInParents<T>() where T : class
    {
        for (var at = this; at is not null; at = at.Parent)
        {
            if (at.Get<T>() is { } found)
                return found;
        }
        return null;
    }

    /// <summary>The first such component on this object or below it, from the top down.</summary>
    public T? GetInTree<T>(bool includeInactive = false) where T : class
    {
        if (!includeInactive && !ActiveInTree)
            return null;
        if (Get<T>() is { } own)
            return own;
        foreach (var child in children)
        {
            if (child.GetInTree<T>(includeInactive) is { } found)
                return found;
        }
        return null;
    }

    public List<T> GetAllInTree<T>(bool includeInactive = false) where T : class
    {
        var found = new List<T>();
        Collect(found, includeInactive);
        return found;
    }

    /// <summary>Whether this is the other object or stands below it.</summary>
    public bool IsWithin(SceneObject other)
    {
        for (var at = this; at is not null; at = at.Parent)
        {
            if (ReferenceEquals(at, other))
                return true;
        }
        return false;
    }

    /// <summary>The child at a path of names such as "Card/Buttons/Yes"; inactive ones count.</summary>
    public SceneObject? Find(string path)
    {
        var at = this;
        foreach (var name in path.Split('/'))
        {
            at = at.children.Find(child => child.Name == name);
            if (at is null)
                return null;
        }
        return at;
    }

    /// <summary>The first object of this name on or below this one, at any depth.</summary>
    public SceneObject? FindInTree(string name, bool includeInactive = true) =>
        FindInTree(candidate => candidate.Name == name, includeInactive);

    public SceneObject? FindInTree(Func<SceneObject, bool> accept, bool includeInactive = true)
    {
        if (!includeInactive && !ActiveInTree)
            return null;
        if (accept(this))
            return this;
        foreach (var child in children)
        {
            if (child.FindInTree(accept, includeInactive) is { } found)
                return found;
        }
        return null;
    }

    void Collect<T>(List<T> found, bool includeInactive) where T : class
    {
        if (!includeInactive && !ActiveInTree)
            return;
        foreach (var component in components)
        {
            if (component is T match)
                found.Add(match);
        }
        foreach (var child in children)
            child.Collect(found, includeInactive);
    }
}
