using System.Numerics;

namespace Brinewake.Engine;

/// <summary>Goes through a canvas in the order in which it is drawn, and backwards to find what is touched.</summary>
static class CanvasWalk
{
    public static void Paint(Canvas canvas, Painter painter, Curtain? front) =>
        Paint(canvas.Owner, canvas.ToPixels, painter, 1, new Area(0, 0, canvas.PixelSize.X, canvas.PixelSize.Y), front);

    public static Element? ElementAt(SceneObject at, Vector2 canvasPoint, bool forTooltips)
    {
        if (!at.ActiveInTree || at.Element is not { } element)
            return null;
        if (at.Get<ElementGroup>() is { IsRunning: true } group && (forTooltips ? group.Opacity <= 0 : !group.TakesTouches))
            return null;
        Vector2? local = null;
        if (at.Get<Mask>() is { IsRunning: true } && !Holds(ref local))
            return null;
        for (var i = at.Children.Count - 1; i >= 0; i--)
        {
            if (ElementAt(at.Children[i], canvasPoint, forTooltips) is { } found)
                return found;
        }
        return (TakesTouches(at) || (forTooltips && at.Get<Tooltip>() is { IsRunning: true })) && Holds(ref local) ? element : null;

        bool Holds(ref Vector2? point)
        {
            if (point is null)
            {
                var inside = at.Pose.ToLocal(new Vector3(canvasPoint, at.Pose.World.M43));
                point = new Vector2(inside.X, inside.Y);
            }
            return element.Area.Contains(point.Value);
        }
    }

    static bool TakesTouches(SceneObject at)
    {
        var components = at.Components;
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is { IsRunning: true } component
                && component is Visual { TakesTouches: true } or ITouchReceiver { AcceptsTouches: true } or IDragReceiver)
                return true;
        }
        return false;
    }

    static void Paint(SceneObject at, Matrix3x2 toPixels, Painter painter, float opacity, Area visible, Curtain? front)
    {
        if (!at.ActiveInTree || at.Element is not { } element)
            return;
        // What leads to a curtain lies behind it, and so does every child before the one that holds it.
        var isBehind = front is not null && (at != front.Owner || front.View is not null);
        var next = front is null || at == front.Owner ? null : front.StepFrom(at);
        var isMask = false;
        var hasVisual = false;
        // Counted loops: this is the one place that runs for each element in each frame, and enumerators would cost memory.
        var components = at.Components;
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is not { IsRunning: true } component)
                continue;
            if (component is ElementGroup group)
                opacity *= group.Opacity;
            isMask |= component is Mask;
            hasVisual |= component is Visual && !isBehind;
        }
        if (opacity <= 0)
            return;
        if (hasVisual || isMask)
        {
            var world = at.Pose.World;
            var transform = new Matrix3x2(world.M11, world.M12, world.M21, world.M22, world.M41, world.M42) * toPixels;
            var area = element.Area;
            var covered = Bounds(area, transform).Intersect(visible);
            if (covered is { Width: > 0, Height: > 0 } || !isMask)
            {
                if (hasVisual && Bounds(area.Grown(ReachOfVisuals), transform).Intersect(visible) is { Width: > 0, Height: > 0 })
                {
                    painter.Transform = transform;
                    painter.Opacity = opacity;
                    PaintVisuals(at, painter, area);
                }
            }
            if (isMask)
            {
                if (covered is not { Width: > 0, Height: > 0 })
                    return;
                visible = covered;
                painter.Transform = transform;
                painter.PushMask(area);
            }
        }
        var children = at.Children;
        for (var i = next?.SiblingIndex ?? 0; i < children.Count; i++)
            Paint(children[i], toPixels, painter, opacity, visible, children[i] == next ? front : null);
        if (isMask)
            painter.PopMask();
    }

    /// <summary>Glows, shadows and texts may stand out of their element by this much and still show at the edge.</summary>
    const float ReachOfVisuals = 40;

    static void PaintVisuals(SceneObject at, Painter painter, Area area)
    {
        var components = at.Components;
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is not Visual { IsRunning: true, Tint.A: > 0 } visual)
                continue;
            try
            {
                visual.Paint(painter, area);
            }
            catch (Exception exception)
            {
                Host.Current.Log.Error($"{visual.GetType().Name} on {at.Path} could not be drawn", exception);
                visual.On = false;
                return;
            }
        }
    }

    static Area Bounds(Area area, Matrix3x2 transform)
    {
        var a = Vector2.Transform(area.Min, transform);
        var b = Vector2.Transform(new Vector2(area.Right, area.Y), transform);
        var c = Vector2.Transform(new Vector2(area.X, area.Top), transform);
        var d = Vector2.Transform(new Vector2(area.Right, area.Top), transform);
        var min = Vector2.Min(Vector2.Min(a, b), Vector2.Min(c, d));
        var max = Vector2.Max(Vector2.Max(a, b), Vector2.Max(c, d));
        return new Area(min.X, min.Y, max.X - min.X, max.Y - min.Y);
    }
}
