using System.Numerics;

namespace Brinewake.Engine;

/// <summary>
/// A view of the world. It looks along its forward axis. Cameras draw by depth, lower ones first, each into its part of the screen.
/// </summary>
public sealed class Camera : Component
{
    /// <summary>The part of the screen that the camera fills, from 0 to 1, origin at the lower left.</summary>
    public Area Viewport { get; set; } = new(0, 0, 1, 1);
    public bool IsOrthographic { get; set; }

    /// <summary>Half the height of the visible world, without perspective.</summary>
    public float OrthographicSize { get; set; } = 5;

    /// <summary>The angle from the lower to the upper edge in degrees.</summary>
    public float FieldOfView { get; set; } = 60;
    public float Near { get; set; } = 0.1f;
    public float Far { get; set; } = 1000;
    public int Depth { get; set; }

    /// <summary>The layers that the camera sees, a bit each.</summary>
    public int Layers { get; set; } = -1;

    /// <summary>What the picture is cleared to; none keeps what other cameras have drawn.</summary>
    public Rgba? ClearColor { get; set; }

    /// <summary>The picture into which the camera draws; none draws on the screen.</summary>
    public CameraImage? Target { get; set; }

    /// <summary>The only models that the camera sees; none sees whatever its layers show.</summary>
    internal Likeness? Subject { get; set; }

    /// <summary>Whether the camera sees the world like a map, its upper edge up.</summary>
    internal bool LooksStraightDown => IsOrthographic && Pose.World is { M11: 1, M22: 1, M33: 1 };

    protected override void Enabled() => Host.Current.World.CameraList.Add(this);
    protected override void Disabled() => Host.Current.World.CameraList.Remove(this);

    public static Camera? Main => Host.Current.Scenes.Find<Camera>();

    /// <summary>The camera's part of the screen in pixels.</summary>
    public Area PixelArea
    {
        get
        {
            if (Target is { } target)
                return new Area(
                    Viewport.X * target.PixelWidth, Viewport.Y * target.PixelHeight, Viewport.Width * target.PixelWidth,
                    Viewport.Height * target.PixelHeight);
            var screen = Host.Current.Screen;
            return new Area(Viewport.X * screen.Width, Viewport.Y * screen.Height, Viewport.Width * screen.Width, Viewport.Height * screen.Height);
        }
    }

    public float Aspect => PixelArea.Width / Math.Max(1, PixelArea.Height);

    /// <summary>World to camera: x right, y up, z away from the viewer.</summary>
    public Matrix4x4 View => Matrix4x4.Invert(Pose.World, out var view) ? view : Matrix4x4.Identity;

    /// <summary>The place in the camera's own part of the screen, from 0 to 1; z is the distance along the view.</summary>
    public Vector3 WorldToViewport(Vector3 worldPoint)
    {
        var seen = Vector3.Transform(worldPoint, View);
        var half = HalfExtent(seen.Z);
        return new Vector3((seen.X / half.X / 2) + 0.5f, (seen.Y / half.Y / 2) + 0.5f, seen.Z);
    }

    public Vector3 ViewportToWorld(Vector3 viewportPoint)
    {
        var half = HalfExtent(viewportPoint.Z);
        var seen = new Vector3(((viewportPoint.X * 2) - 1) * half.X, ((viewportPoint.Y * 2) - 1) * half.Y, viewportPoint.Z);
        return Vector3.Transform(seen, Pose.World);
    }

    public Vector3 WorldToScreen(Vector3 worldPoint)
    {
        var at = WorldToViewport(worldPoint);
        var area = PixelArea;
        return new Vector3(area.X + (at.X * area.Width), area.Y + (at.Y * area.Height), at.Z);
    }

    public Vector3 ScreenToWorld(Vector3 screenPoint) =>
        ViewportToWorld(new Vector3(ScreenToViewport(new(screenPoint.X, screenPoint.Y)), screenPoint.Z));

    public Vector2 ScreenToViewport(Vector2 screenPoint)
    {
        var area = PixelArea;
        return new Vector2((screenPoint.X - area.X) / area.Width, (screenPoint.Y - area.Y) / area.Height);
    }

    /// <summary>The line of sight through a place of the screen.</summary>
    public (Vector3 From, Vector3 Direction) RayThrough(Vector2 screenPoint)
    {
        var at = ScreenToViewport(screenPoint);
        var from = ViewportToWorld(new Vector3(at, Near));
        return (from, Vector3.Normalize(ViewportToWorld(new Vector3(at, Near + 1)) - from));
    }

    /// <summary>How much of the world a pixel covers at a place.</summary>
    public float PixelAt(Vector3 worldPoint)
    {
        var distance = IsOrthographic ? 0 : Vector3.Dot(worldPoint - Pose.WorldPosition, Pose.Forward);
        return HalfExtent(Math.Max(Near, distance)).Y * 2 / Math.Max(1, PixelArea.Height);
    }

    Vector2 HalfExtent(float distance)
    {
        var height = IsOrthographic ? OrthographicSize : MathF.Max(1e-6f, distance) * MathF.Tan(FieldOfView * MathF.PI / 360);
        return new Vector2(height * Aspect, height);
    }
}
