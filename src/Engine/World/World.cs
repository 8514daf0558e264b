using System.Numerics;

namespace Brinewake.Engine;

/// <summary>What the cameras share: light, fog and the things to be seen.</summary>
public sealed class World
{
    /// <summary>From this queue on surfaces may be translucent: the farther one is drawn before the nearer one.</summary>
    const int FirstSortedQueue = 2500;
    Camera? photographer;
    Rgba sun = new(0.80f, 0.75f, 0.66f);
    Vector3 sunDirection = Vector3.Normalize(new Vector3(-0.5f, 0.6f, -0.8f));

    public Rgba Ambient { get; set; } = new(0.36f, 0.43f, 0.54f);
    public Rgba Sun { get => Find(LightKind.Directional)?.Color ?? sun; set => sun = value; }

    /// <summary>Where the light comes from.</summary>
    public Vector3 SunDirection { get => Find(LightKind.Directional) is { } light ? -light.Pose.Forward : sunDirection; set => sunDirection = value; }
    public Light? Spot => Find(LightKind.Spot);
    public Rgba Fog { get; set; } = Rgba.Clear;
    public float FogStart { get; set; } = 20;
    public float FogEnd { get; set; } = 80;

    /// <summary>Whether models at rest show as pictures. A graphics card draws the models themselves for nothing, and with smoother edges.</summary>
    public bool SparesTriangles { get; set; }
    public Rgba Shadow { get; set; } = new(0, 0.02f, 0.05f, 0.45f);

    internal List<WorldVisual> Visuals { get; } = [];
    internal List<Likeness> Likenesses { get; } = [];
    internal List<Light> Lights { get; } = [];
    internal List<Camera> CameraList { get; } = [];
    public IReadOnlyList<Camera> Cameras => CameraList;

    /// <summary>Draws the world for each camera that shows on the screen, or in a picture.</summary>
    public void PaintAll(WorldPainter painter, CameraImage? target = null)
    {
        CameraList.Sort(static (a, b) => a.Depth.CompareTo(b.Depth));
        foreach (var camera in CameraList)
        {
            if (camera.Target == target)
                Paint(camera, painter);
        }
    }

    public void Paint(Camera camera, WorldPainter painter)
    {
        painter.Begin(camera);
        var view = camera.View;
        var seen = painter.Seen;
        seen.Clear();
        foreach (var visual in Visuals)
        {
            if (IsSeen(visual, camera))
                seen.Add(new WorldPainter.Sight(visual, visual.Queue, Vector3.Transform(visual.Pose.WorldPosition, view).Z, seen.Count));
        }
        seen.Sort(static (a, b) =>
        {
            var order = a.Queue.CompareTo(b.Queue);
            if (order == 0 && a.Queue >= FirstSortedQueue)
                order = b.Distance.CompareTo(a.Distance);
            return order != 0 ? order : a.Place.CompareTo(b.Place);
        });
        var drawsSolids = true;
        foreach (var (visual, queue, _, _) in seen)
        {
            if (drawsSolids && queue >= FirstSortedQueue)
            {
                painter.FinishSolids();
                drawsSolids = false;
            }
            try
            {
                visual.Paint(painter);
            }
            catch (Exception exception)
            {
                Host.Current.Log.Error($"{visual.GetType().Name} on {visual.Owner.Path} could not be drawn", exception);
                visual.On = false;
            }
        }
        if (drawsSolids)
            painter.FinishSolids();
        if (camera.Owner.Get<Vignette>() is { IsRunning: true, Amount: > 0 } vignette)
            vignette.Paint(painter);
        painter.End();
    }

    /// <summary>
    /// The camera that takes a picture of models before the next frame is drawn; none when all pictures are still right. One a frame
    /// is enough, and none is late by more than a part of a pixel.
    /// </summary>
    public Camera? NextPhotographer()
    {
        if (!SparesTriangles || Likenesses.Count == 0 ||
            CameraList.Find(static camera => camera is { Target: null, LooksStraightDown: true }) is not { } viewer)
            return null;
        Likeness? next = null;
        foreach (var likeness in Likenesses)
        {
            if (likeness.Look(viewer) && likeness.Moved >= (next?.Moved ?? 0))
                next = likeness;
        }
        if (next is null)
            return null;
        photographer = photographer.Alive() ?? new SceneObject("Photographer") { Active = false }.Add(
            new Camera { IsOrthographic = true, ClearColor = Rgba.Clear });
        next.Prepare(photographer);
        return photographer;
    }

    static bool IsSeen(WorldVisual visual, Camera camera)
    {
        var likeness = (visual as Model3D)?.Likeness;
        return camera.Subject is { } subject
            ? ReferenceEquals(likeness, subject)
            : (camera.Layers & (1 << visual.Owner.Layer)) != 0 && likeness?.StandsFor(camera) != true;
    }

    Light? Find(LightKind kind)
    {
        for (var i = Lights.Count - 1; i >= 0; i--)
        {
            if (Lights[i].Kind == kind)
                return Lights[i];
        }
        return null;
    }
}
