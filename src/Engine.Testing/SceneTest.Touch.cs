using System.Numerics;
using Xunit;

namespace Brinewake.Engine.Testing;

public abstract partial class SceneTest
{
    /// <summary>The object whose path ends with these names, such as "Card/Yes"; a test fails without it.</summary>
    protected SceneObject Find(string path)
    {
        var names = path.Split('/');
        var found = Host.Scenes.FindObject(candidate => EndsWith(candidate, names)) ?? Host.Scenes.FindObject(candidate => EndsWith(candidate, names), includeInactive: true);
        Assert.True(found is not null, $"There is no object \"{path}\".");
        return found!;
    }

    protected T Find<T>(string path) where T : class
    {
        var found = Find(path).Get<T>();
        Assert.True(found is not null, $"\"{path}\" has no {typeof(T).Name}.");
        return found!;
    }

    /// <summary>Touches the middle of an element with a finger. When it cannot be reached, the test fails and names what is in the way.</summary>
    protected void Tap(string path) => Tap(Find(path));

    protected void Tap(SceneObject target)
    {
        var at = PlaceOf(target);
        var touched = Canvas.ElementAt(at);
        Assert.True(
            touched is not null && IsWithin(touched.Owner, target),
            touched is null ? $"{target.Path} takes no touches." : $"{target.Path} is covered by {touched.Owner.Path}.");
        if (target.Get<Button>() is { } button)
            Assert.True(button.Answers, $"{target.Path} is switched off.");
        Host.Touches.Down(0, at);
        Step();
        Host.Touches.Up(0, at);
        Step();
    }

    /// <summary>Taps a place of the screen, whatever is there.</summary>
    protected void TapAt(Vector2 screenPoint)
    {
        Host.Touches.Down(0, screenPoint);
        Step();
        Host.Touches.Up(0, screenPoint);
        Step();
    }

    /// <summary>Drags a finger over the screen in the course of some frames.</summary>
    protected void Drag(Vector2 from, Vector2 to, int frames = 10)
    {
        Host.Touches.Down(0, from);
        Step();
        for (var i = 1; i <= frames; i++)
        {
            Host.Touches.Move(0, Vector2.Lerp(from, to, i / (float)frames));
            Step();
        }
        Host.Touches.Up(0, to);
        Step();
    }

    protected void Type(string text)
    {
        Host.Keys.Type(text);
        Step();
    }

    protected void Press(Key key)
    {
        Host.Keys.Press(key);
        Step();
    }

    /// <summary>The middle of an element on the screen.</summary>
    protected Vector2 PlaceOf(SceneObject target)
    {
        Assert.True(target.ActiveInTree, $"{target.Path} is not shown.");
        Canvas.LayOutAll();
        var element = target.Element;
        Assert.True(element is not null, $"{target.Path} does not stand on a canvas.");
        var center = target.Pose.ToWorld(new Vector3(element!.Area.Center, 0));
        var at = element.Canvas!.ToScreen(new Vector2(center.X, center.Y));
        Assert.True(
            at.X >= 0 && at.Y >= 0 && at.X <= Host.Screen.Width && at.Y <= Host.Screen.Height, $"{target.Path} lies off the screen, at {at}.");
        return at;
    }

    static bool EndsWith(SceneObject at, string[] names)
    {
        SceneObject? candidate = at;
        for (var i = names.Length - 1; i >= 0; i--)
        {
            if (candidate is null || candidate.Name != names[i])
                return false;
            candidate = candidate.Parent;
        }
        return true;
    }

    static bool IsWithin(SceneObject? at, SceneObject owner)
    {
        for (; at is not null; at = at.Parent)
        {
            if (ReferenceEquals(at, owner))
                return true;
        }
        return false;
    }
}
