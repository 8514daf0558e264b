namespace Brinewake.Engine;

/// <summary>A scene on its way.</summary>
public sealed class SceneLoad
{
    internal SceneLoad(string name) => Name = name;

    public string Name { get; }
    public bool IsDone { get; internal set; }

    /// <summary>Hold the change of scenes back until this is true.</summary>
    public bool AllowEntering { get; set; } = true;
}
