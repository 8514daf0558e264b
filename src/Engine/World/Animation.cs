namespace Brinewake.Engine;

/// <summary>A movement as data: poses of an object's parts over its length in seconds.</summary>
public sealed record Animation(float Seconds, Action<SceneObject, float> Pose)
{
    public bool Loops { get; init; }

    /// <summary>The trigger that follows by itself; none rests at the last pose.</summary>
    public string? Next { get; init; }
}
