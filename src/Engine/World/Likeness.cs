using System.Numerics;

namespace Brinewake.Engine;

/// <summary>
/// Shows the models below its object as a picture of them, for a camera that looks straight down: thousands of triangles cost one quad.
/// What rolls slowly is pictured anew each time it has moved by a part of a pixel. What sails on takes its picture along. What moves in
/// another way faster shows itself.
/// </summary>
public sealed class Likeness : WorldVisual
{
    /// <summary>The part of a pixel that nobody sees, and how long a model must keep within it to be pictured.</summary>
    const float Tolerance = 0.35f;

    /// <summary>What has moved by so many pixels at once has been turned or picked up.</summary>
    const float Jump = 1;

    /// <summary>Who sails faster than so many pixels a frame is not looked at closely enough for a picture that lies between two pixels.</summary>
    const float Cruise = 0.1f;

    /// <summary>How many screens beyond the edge pictures are taken, of who may soon sail in.</summary>
    const float Horizon = 2;

    /// <summary>In units; what comes in the queues after the ships stays over them.</summary>
    const int HighestLift = 4;
    static readonly TimeSpan rest = TimeSpan.FromSeconds(0.05);

    /// <summary>Room in pixels for soft edges, and steps of size in which a picture can be used again.</summary>
    const int Margin = 3;
    const int SizeStep = 16;

    readonly List<Model3D> models = [];
    readonly List<Matrix4x4> poses = [];
    CameraImage? image;
    (Camera Camera, Vector3 Place, float PixelsPerUnit, Area Area) view;
    (Vector2 Min, Vector2 Max) extent;
    (Vector3 Center, Vector2 Half) shown;

    /// <summary>Where the object stood when its models were last looked at closely, and in the last frame.</summary>
    Vector2 moored;
    Vector2 last;
    TimeSpan since;
    bool isTaken;

    /// <summary>How deep in the world the models can be seen, such as down to the water.</summary>
    public float Depth { get; init; } = 1;

    /// <summary>Pictures have no depth among each other: whose object is lifted lies over the others.</summary>
    public override int Queue { get => base.Queue + Math.Clamp((int)-Pose.WorldPosition.Z, 0, HighestLift); set => base.Queue = value; }

    /// <summary>How many pixels the models are away from what their picture shows.</summary>
    internal float Moved { get; private set; }

    /// <summary>Whether this camera is shown the picture in place of the models.</summary>
    internal bool StandsFor(Camera camera) => isTaken && ReferenceEquals(view.Camera, camera);

    internal void Join(Model3D model)
    {
        models.Add(model);
        Forget();
    }

    internal void Leave(Model3D model)
    {
        models.Remove(model);
        Forget();
    }

    protected override void Enabled()
    {
        base.Enabled();
        Host.Current.World.Likenesses.Add(this);
    }

    protected override void Disabled()
    {
        base.Disabled();
        Host.Current.World.Likenesses.Remove(this);
        Forget();
        image = null;
    }

    /// <summary>Compares the models with their picture, and tells whether they want a new one.</summary>
    internal bool Look(Camera camera)
    {
        var now = Host.Current.Clock.RealTime;
        var seen = (camera, camera.Pose.WorldPosition, 1 / camera.PixelAt(default), camera.PixelArea);
        if (models.Count == 0 || poses.Count != models.Count || seen != view)
        {
            view = seen;
            Begin(now);
            return false;
        }
        Measure();
        var pace = Vector2.Distance(Place, last) * view.PixelsPerUnit;
        last = Place;
        if (Moved <= Tolerance)
        {
            if (!isTaken)
                return now - since >= rest && IsNearScreen;
            var way = (Place - moored) * view.PixelsPerUnit;
            Moved = Math.Max(Moved, Vector2.Distance(way, new Vector2(MathF.Round(way.X), MathF.Round(way.Y))));
            return pace < Cruise && Moved > Tolerance;
        }
        if (isTaken && Moved < Jump && now - since >= rest)
            return true;
        Begin(now);
        return false;
    }

    /// <summary>Places the camera that takes the new picture, each of its pixels exactly over one of the screen.</summary>
    internal void Prepare(Camera photographer)
    {
        var (camera, place, scale, area) = view;
        var corner = new Vector2(place.X, place.Y) - (new Vector2(area.Width, area.Height) / 2 / scale);
        var from = Floor((extent.Min - corner) * scale) - new Vector2(Margin);
        var size = (extent.Max - corner) * scale + new Vector2(Margin + SizeStep) - from;
        var (width, height) = ((int)size.X / SizeStep * SizeStep, (int)size.Y / SizeStep * SizeStep);
        if (image is null || image.PixelWidth < width || image.PixelHeight < height || image.PixelWidth > width + SizeStep ||
            image.PixelHeight > height + SizeStep)
            image = new CameraImage(width, height) { IsLive = false };
        var half = new Vector2(image.PixelWidth, image.PixelHeight) / 2;
        var middle = corner + ((from + half) / scale);
        shown = (new Vector3(middle, Pose.WorldPosition.Z), half / scale);
        photographer.Pose.Position = new Vector3(middle, place.Z);
        (photographer.OrthographicSize, photographer.Near, photographer.Far) = (half.Y / scale, camera.Near, Depth - place.Z);
        (photographer.Target, photographer.Subject) = (image, this);
        Begin(Host.Current.Clock.RealTime);
        isTaken = true;
    }

    protected internal override void Paint(WorldPainter painter)
    {
        if (StandsFor(painter.Camera))
            painter.Quad(
                shown.Center + new Vector3(Place - moored, 0), new Vector3(shown.Half.X, 0, 0),
                new Vector3(0, shown.Half.Y, 0), image, Rgba.White, Blend.Alpha);
    }

    Vector2 Place => new(Pose.WorldPosition.X, Pose.WorldPosition.Y);

    static Vector2 Floor(Vector2 at) => new(MathF.Floor(at.X), MathF.Floor(at.Y));

    /// <summary>The models look different from now on.</summary>
    internal void Forget()
    {
        poses.Clear();
        isTaken = false;
    }

    /// <summary>Remembers how the models stand now.</summary>
    void Begin(TimeSpan now)
    {
        Forget();
        since = now;
        moored = last = Place;
        foreach (var model in models)
            poses.Add(model.Pose.World);
    }

    void Measure()
    {
        var farthest = 0f;
        var sailed = Matrix4x4.CreateTranslation(new Vector3(Place - moored, 0));
        extent = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        for (var i = 0; i < models.Count; i++)
        {
            if (models[i].Mesh is not { } mesh)
                continue;
            var (world, expected) = (models[i].Pose.World, poses[i] * sailed);
            // What goes straight down moves for nobody, but the water closes over it.
            farthest = Math.Max(farthest, (world.M43 - poses[i].M43) * (world.M43 - poses[i].M43));
            for (var corner = 0; corner < 8; corner++)
            {
                var (now, before) = (Vector3.Transform(mesh.Corner(corner), world), Vector3.Transform(mesh.Corner(corner), expected));
                var at = new Vector2(now.X, now.Y);
                extent = (Vector2.Min(extent.Min, at), Vector2.Max(extent.Max, at));
                farthest = Math.Max(farthest, Vector2.DistanceSquared(at, new Vector2(before.X, before.Y)));
            }
        }
        Moved = MathF.Sqrt(farthest) * view.PixelsPerUnit;
    }

    bool IsNearScreen
    {
        get
        {
            var half = new Vector2(view.Area.Width, view.Area.Height) * (0.5f + Horizon) / view.PixelsPerUnit;
            var middle = new Vector2(view.Place.X, view.Place.Y);
            var (min, max) = (extent.Min - middle, extent.Max - middle);
            return min.X < half.X && min.Y < half.Y && max.X > -half.X && max.Y > -half.Y;
        }
    }
}
