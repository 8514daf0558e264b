using System.Numerics;

namespace Brinewake.Engine.Testing;

/// <summary>The hands of the run, within reach of a test. What cannot be reached fails it and names the obstacle.</summary>
public abstract partial class SceneTest
{
    protected SceneObject Find(string path) => Host.Find(path);
    protected T Find<T>(string path) where T : class => Host.Find<T>(path);
    protected void Tap(string path) => Host.Tap(path);
    protected void Tap(SceneObject target) => Host.Tap(target);
    protected void TapAt(Vector2 screenPoint) => Host.TapAt(screenPoint);
    protected void Drag(Vector2 from, Vector2 to, int frames = 10) => Host.Drag(from, to, frames);
    protected void Type(string text) => Host.Type(text);
    protected void Press(Key key) => Host.Press(key);
    protected Vector2 PlaceOf(SceneObject target) => Host.PlaceOf(target);
}
