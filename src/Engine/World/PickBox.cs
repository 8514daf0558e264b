using System.Numerics;

namespace Brinewake.Engine;

/// <summary>A box around an object by which a touch finds it.</summary>
public sealed class PickBox : Component
{
    public Vector3 Center { get; set; }
    public Vector3 Size { get; set; } = Vector3.One;

    /// <summary>The object of the nearest box on the line of sight, through the uppermost camera that sees one.</summary>
    internal static SceneObject? At(Vector2 screenPoint)
    {
        var scenes = Host.Current.Scenes;
        List<PickBox>? boxes = null;
        foreach (var camera in scenes.FindAll<Camera>().OrderByDescending(camera => camera.Depth))
        {
            if (!camera.IsRunning || !camera.PixelArea.Contains(screenPoint))
                continue;
            boxes ??= scenes.FindAll<PickBox>();
            var (from, direction) = camera.RayThrough(screenPoint);
            SceneObject? nearest = null;
            var reach = camera.Far;
            foreach (var box in boxes)
            {
                if (!box.IsRunning || (camera.Layers & (1 << box.Owner.Layer)) == 0 || box.Distance(from, direction) is not { } distance
                    || distance >= reach)
                    continue;
                reach = distance;
                nearest = box.Owner;
            }
            if (nearest is not null)
                return nearest;
        }
        return null;
    }

    /// <summary>How far along the ray the box begins; none when the ray misses it.</summary>
    float? Distance(Vector3 from, Vector3 direction)
    {
        if (!Matrix4x4.Invert(Pose.World, out var inverse))
            return null;
        var start = Vector3.Transform(from, inverse) - Center;
        var way = Vector3.TransformNormal(direction, inverse);
        float enter = 0, leave = float.MaxValue;
        for (var axis = 0; axis < 3; axis++)
        {
            var half = Size[axis] / 2;
            if (MathF.Abs(way[axis]) < 1e-9f)
            {
                if (MathF.Abs(start[axis]) > half)
                    return null;
                continue;
            }
            var one = (-half - start[axis]) / way[axis];
            var other = (half - start[axis]) / way[axis];
            enter = Math.Max(enter, Math.Min(one, other));
            leave = Math.Min(leave, Math.Max(one, other));
        }
        return enter <= leave ? enter : null;
    }
}
