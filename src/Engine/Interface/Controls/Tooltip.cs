using System.Numerics;

namespace Brinewake.Engine;

/// <summary>Words that appear when the pointer rests on an element. The look of the bubble is the game's.</summary>
public sealed class Tooltip : Component
{
    static readonly TimeSpan rest = TimeSpan.FromSeconds(0.5);
    TimeSpan since;
    Vector2 pointer;
    SceneObject? bubble;
    bool wasTried;

    /// <summary>Makes the bubble on a canvas, with its lower centre at a place of the canvas.</summary>
    public static Func<SceneObject, string, Vector2, SceneObject>? Build { get; set; }

    public string Text { get; set; } = "";

    protected override void Frame()
    {
        var host = Host.Current;
        var now = host.Touches.Pointer;
        if (now != pointer || host.Touches.Touches.Count > 0)
        {
            pointer = now;
            since = host.Clock.RealTime;
            wasTried = false;
            Hide();
            return;
        }
        if (wasTried || Text.Length == 0 || Build is null || host.Clock.RealTime - since < rest)
            return;
        wasTried = true;
        if (Owner.Element is not { Canvas: { } canvas } element || Canvas.ElementAt(now)?.Owner.IsWithin(Owner) != true)
            return;
        var top = Pose.ToWorld(new Vector3(element.Area.Center.X, element.Area.Top + 6, 0));
        bubble = Build(canvas.Owner, Text, new Vector2(top.X, top.Y));
    }

    protected override void Disabled() => Hide();

    void Hide()
    {
        bubble.Alive()?.Destroy();
        bubble = null;
    }
}
