namespace Brinewake.Engine;

/// <summary>Turns what has been destroyed into none, for the operators that look at the bare reference.</summary>
public static class Liveness
{
    public static SceneObject? Alive(this SceneObject? sceneObject) => sceneObject is { IsDestroyed: false } ? sceneObject : null;

    public static T? Alive<T>(this T? component) where T : Component => component is { IsDestroyed: false } ? component : null;
}
