using System.Numerics;

namespace Brinewake.Engine;

/// <summary>What the cameras share: light, fog and the things to be seen.</summary>
public sealed class World
{
    public Rgba Ambient { get; set; } = new(0.36f, 0.43f, 0.54f);
    public Rgba Sun { get; set; } = new(0.80f, 0.75f, 0.66f);

    /// <summary>Where the light comes from.</summary>
    public Vector3 SunDirection { get; set; } = Vector3.Normalize(new Vector3(-0.5f, 0.6f, -0.8f));
    public Rgba Fog { get; set; } = Rgba.Clear;
    public float FogStart { get; set; } = 20;
    public float FogEnd { get; set; } = 80;

    /// <summary>The plane onto which models throw their shadow; none throws none.</summary>
    public Plane? ShadowPlane { get; set; }
    public Rgba Shadow { get; set; } = new(0, 0.02f, 0.05f, 0.45f);

    internal List<WorldVisual> Visuals { get; } = [];
    internal List<Camera> CameraList { get; } = [];
    public IReadOnlyList<Camera> Cameras => CameraList;

    /// <summary>Draws the world for each camera that shows on the screen.</summary>
    public void PaintAll(WorldPainter painter)
    {
        CameraList.Sort(static (a, b) => a.Depth.CompareTo(b.Depth));
        foreach (var camera in CameraList)
        {
            if (camera.Target is null)
                Paint(camera, painter);
        }
    }

    public void Paint(Camera camera, WorldPainter painter)
    {
        painter.Begin(camera);
        var view = camera.View;
        painter.Seen.Clear();
        foreach (var visual in Visuals)
        {
            if ((camera.Layers & (1 << visual.Owner.Layer)) != 0)
                painter.Seen.Add((visual, visual.Queue, Vector3.Transform(visual.Pose.WorldPosition, view).Z));
        }
        painter.Seen.Sort(static (a, b) => a.Queue != b.Queue ? a.Queue.CompareTo(b.Queue) : a.Queue >= 2500 ? b.Distance.CompareTo(a.Distance) : 0);
        foreach (var (visual, _, _) in painter.Seen)
        {
            try
            {
                visual.Paint(painter);
            }
            catch (Exception exception)
            {
                Host.Current.Log.Error($"{visual.GetType().Name} on {visual.Owner.Path} could not be drawn", exception);
                visual.On = false;
                break;
            }
        }
        painter.End();
    }
}
