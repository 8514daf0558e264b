using System.Numerics;

namespace Brinewake.Engine;

/// <summary>Finds, touches and types as a player does, for tests and for tools that play. Each of these runs the frames that it needs.</summary>
public partial class HeadlessHost
{
    /// <summary>The object whose path ends with these names, such as "Card/Yes", or the button that says so. What is shown comes first.</summary>
    public SceneObject Find(string path)
    {
        var names = path.Split('/');
        return Scenes.FindObject(candidate => EndsWith(candidate, names))
            ?? Scenes.FindObject(
                candidate => candidate.Get<Button>() is not null && candidate.GetAllInTree<Label>().Exists(label => label.Text == path))
            ?? Scenes.FindObject(candidate => EndsWith(candidate, names), includeInactive: true)
            ?? throw new OutOfReachException($"There is no object \"{path}\".{Hint(names[^1])}");
    }

    /// <summary>Where else there is an object of this name, or what the buttons in view say.</summary>
    string Hint(string name)
    {
        if (Scenes.FindObject(candidate => candidate.Name == name, includeInactive: true) is { } other)
            return $" There is {other.Path}.";
        var buttons = Scenes.FindAll<Button>().Select(static button =>
            button.Owner.GetAllInTree<Label>().Find(static label => label.Text.Length > 0)?.Text ?? button.Owner.Name).Distinct();
        return $" Buttons are: {string.Join(", ", buttons)}.";
    }

    public T Find<T>(string path) where T : class =>
        Find(path).Get<T>() ?? throw new OutOfReachException($"\"{path}\" has no {typeof(T).Name}.");

    public void Tap(string path) => Tap(Find(path));

    /// <summary>Touches the middle of an element with a finger, unless something is in the way.</summary>
    public void Tap(SceneObject target)
    {
        var at = PlaceOf(target);
        var touched = Canvas.ElementAt(at)?.Owner ?? throw new OutOfReachException($"{target.Path} takes no touches.");
        if (!touched.IsWithin(target))
            throw new OutOfReachException($"{target.Path} is covered by {touched.Path}.");
        if (target.Get<Button>() is { Answers: false })
            throw new OutOfReachException($"{target.Path} is switched off.");
        TapAt(at);
    }

    /// <summary>Taps a place of the screen, whatever is there.</summary>
    public void TapAt(Vector2 screenPoint) => Drag(screenPoint, screenPoint, frames: 0);

    /// <summary>Drags a finger over the screen in the course of some frames.</summary>
    public void Drag(Vector2 from, Vector2 to, int frames = 10)
    {
        Touches.Down(0, from);
        Step();
        for (var i = 1; i <= frames; i++)
        {
            Touches.Move(0, Vector2.Lerp(from, to, i / (float)frames));
            Step();
        }
        Touches.Up(0, to);
        Step();
    }

    public void Type(string text)
    {
        Keys.Type(text);
        Step();
    }

    public void Press(Key key)
    {
        Keys.Press(key);
        Step();
    }

    /// <summary>Runs frames until the condition holds; false when it does not within these seconds.</summary>
    public bool StepUntil(Func<bool> condition, double seconds)
    {
        for (var left = FramesIn(seconds); !condition(); left--)
        {
            if (left <= 0)
                return false;
            Step();
        }
        return true;
    }

    /// <summary>The middle of an element on the screen.</summary>
    public Vector2 PlaceOf(SceneObject target)
    {
        if (!target.ActiveInTree)
            throw new OutOfReachException($"{target.Path} is not shown.");
        Canvas.LayOutAll();
        var element = target.Element ?? throw new OutOfReachException($"{target.Path} does not stand on a canvas.");
        var center = target.Pose.ToWorld(new Vector3(element.Area.Center, 0));
        var at = element.Canvas!.ToScreen(new Vector2(center.X, center.Y));
        return at.X >= 0 && at.Y >= 0 && at.X <= Screen.Width && at.Y <= Screen.Height
            ? at
            : throw new OutOfReachException($"{target.Path} lies off the screen, at {at}.");
    }

    static bool EndsWith(SceneObject at, string[] names)
    {
        SceneObject? candidate = at;
        for (var i = names.Length - 1; i >= 0; i--)
        {
            if (candidate?.Name != names[i])
                return false;
            candidate = candidate.Parent;
        }
        return true;
    }
}
