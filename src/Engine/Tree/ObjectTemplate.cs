namespace Brinewake.Engine;

/// <summary>A recipe from which objects are made, as often as needed.</summary>
public sealed class ObjectTemplate(string name, Action<SceneObject> build)
{
    public string Name { get; } = name;

    public SceneObject Make(SceneObject? parent = null, bool active = true)
    {
        var made = new SceneObject(Name, parent) { Active = active };
        build(made);
        return made;
    }
}
