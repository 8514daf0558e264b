using System.Diagnostics.CodeAnalysis;

namespace Brinewake.Engine;

/// <summary>
/// A node of the scene: a name, a pose, children and components. Once destroyed it reads as none everywhere:
/// compare with <c>==</c>, or take <see cref="Liveness.Alive(SceneObject?)"/> before <c>?.</c> and <c>??</c>.
/// </summary>
public sealed partial class SceneObject
{
    readonly List<SceneObject> children = [];
    readonly List<Component> components = [];
    bool active = true;
    bool isLeaving;
    int layer;

    /// <summary>Makes an object below the parent, or at the root of the current scene.</summary>
    public SceneObject(string name = "Object", SceneObject? parent = null)
    {
        Name = name;
        Pose = new Pose(this);
        if (parent is not null)
        {
            parent.MustLive();
            Parent = parent;
            Scene = parent.Scene;
            layer = parent.layer;
            parent.children.Add(this);
        }
        else
        {
            Scene = Host.Current.Scenes.Current;
            Scene.Add(this);
        }
        ActiveInTree = parent?.ActiveInTree ?? true;
    }

    public string Name { get; set; }
    public string Tag { get; set; } = "";
    public int Layer { get => layer; set => layer = value; }
    public Pose Pose { get; }
    public Scene Scene { get; private set; }
    public SceneObject? Parent { get; private set; }
    public IReadOnlyList<SceneObject> Children => children;
    public IReadOnlyList<Component> Components => components;
    public bool IsDestroyed { get; private set; }

    /// <summary>The object's rectangle on a canvas; none for an object of the world.</summary>
    public Element? Element { get; private set; }

    /// <summary>The object's own switch. What counts for its components is <see cref="ActiveInTree"/>.</summary>
    public bool Active
    {
        get => active;
        set
        {
            if (active == value || IsDestroyed)
                return;
            active = value;
            RefreshActive();
            Parent?.Element?.RequestLayout();
        }
    }

    /// <summary>Whether this object and all above it are switched on.</summary>
    public bool ActiveInTree { get; private set; }

    /// <summary>The place among the siblings; later ones are drawn above earlier ones.</summary>
    public int SiblingIndex
    {
        get => Siblings.IndexOf(this);
        set
        {
            if (isLeaving)
                return;
            var siblings = Siblings;
            siblings.Remove(this);
            siblings.Insert(Math.Clamp(value, 0, siblings.Count), this);
            Parent?.Element?.RequestLayout();
        }
    }

    List<SceneObject> Siblings => Parent?.children ?? Scene.RootList;

    /// <summary>The names from the root down, for messages.</summary>
    public string Path => Parent is null ? Name : $"{Parent.Path}/{Name}";

    /// <summary>Moves the object below another one (none: the root of its scene), keeping its local pose.</summary>
    public void SetParent(SceneObject? parent)
    {
        MustStay();
        if (ReferenceEquals(parent, Parent))
            return;
        parent?.MustLive();
        for (var above = parent; above is not null; above = above.Parent)
        {
            if (ReferenceEquals(above, this))
                throw new InvalidOperationException($"{Path} cannot stand below itself.");
        }
        Siblings.Remove(this);
        Parent?.Element?.RequestLayout();
        Parent = parent;
        if (parent is null)
            Scene.Add(this);
        else
        {
            parent.children.Add(this);
            MoveToScene(parent.Scene);
            parent.Element?.RequestLayout();
        }
        Pose.Invalidate();
        Element?.Invalidate();
        RefreshActive();
    }

    /// <summary>Puts the object among those that survive the change of scenes.</summary>
    public void KeepAcrossScenes()
    {
        MustStay();
        if (Parent is not null)
            SetParent(null);
        if (Scene.IsLasting)
            return;
        Scene.RootList.Remove(this);
        MoveToScene(Host.Current.Scenes.Lasting);
        Scene.Add(this);
    }

    public void SetLayerInTree(int value)
    {
        layer = value;
        foreach (var child in children)
            child.SetLayerInTree(value);
    }

    /// <summary>Adds a component that was made with its values set: they are there before Created runs.</summary>
    public T Add<T>(T component) where T : Component
    {
        MustLive();
        if (component.HasOwner)
            throw new InvalidOperationException($"{component.GetType().Name} already belongs to {component.Owner.Path}.");
        components.Add(component);
        if (component is Element element)
            Element = element;
        component.Attach(this);
        return component;
    }

    public T Add<T>() where T : Component, new() => Add(new T());

    /// <summary>Destroys the object and all below it now. From this call on it reads as none.</summary>
    public void Destroy()
    {
        if (Leave())
            RunDestroyed();
    }

    public override string ToString() => Path;

    internal void Forget(Component component)
    {
        components.Remove(component);
        if (ReferenceEquals(Element, component))
            Element = null;
    }

    /// <summary>Takes the object out of the tree without a farewell; false when it is already on its way.</summary>
    internal bool Leave()
    {
        if (IsDestroyed || isLeaving)
            return false;
        isLeaving = true;
        Siblings.Remove(this);
        Parent?.Element?.RequestLayout();
        RefreshActive();
        MarkDestroyed();
        return true;
    }

    /// <summary>Whoever is being destroyed cannot flee to another place of the tree.</summary>
    void MustStay()
    {
        if (IsDestroyed || isLeaving)
            throw new InvalidOperationException($"{Name} is being destroyed or has been.");
    }

    void MustLive()
    {
        if (IsDestroyed)
            throw new InvalidOperationException($"{Name} has been destroyed.");
    }

    void MoveToScene(Scene scene)
    {
        if (ReferenceEquals(Scene, scene))
            return;
        Scene = scene;
        foreach (var child in children)
            child.MoveToScene(scene);
    }

    void RefreshActive()
    {
        var now = active && !isLeaving && (Parent?.ActiveInTree ?? true);
        if (now == ActiveInTree)
            return;
        ActiveInTree = now;
        foreach (var component in components.ToArray())
            component.FollowOwner();
        foreach (var child in children.ToArray())
        {
            if (!child.IsDestroyed && ReferenceEquals(child.Parent, this))
                child.RefreshActive();
        }
    }

    void MarkDestroyed()
    {
        IsDestroyed = isLeaving = true;
        foreach (var component in components)
            component.MarkDestroyed();
        foreach (var child in children)
            child.MarkDestroyed();
    }

    void RunDestroyed()
    {
        Host.Current.Tweens.Kill(this);
        foreach (var component in components.ToArray())
            component.RunDestroyed();
        foreach (var child in children.ToArray())
            child.RunDestroyed();
        // Whoever still knows the object keeps no pictures and models alive with it.
        children.Clear();
        components.Clear();
    }

    public static bool operator ==(SceneObject? a, SceneObject? b) =>
        ReferenceEquals(a, b) || ((a is null || a.IsDestroyed) && (b is null || b.IsDestroyed));

    public static bool operator !=(SceneObject? a, SceneObject? b) => !(a == b);
    public override bool Equals([NotNullWhen(true)] object? obj) => ReferenceEquals(this, obj);
    public override int GetHashCode() => System.Runtime.CompilerServices.RuntimeHelpers.GetHashCode(this);
}
