namespace Brinewake.Engine;

/// <summary>A scene on its way.</summary>
public sealed class SceneLoad
{
    internal SceneLoad(string name) => Name = name;

    public string Name { get; }
    public bool IsDone { get; internal set; }
}
