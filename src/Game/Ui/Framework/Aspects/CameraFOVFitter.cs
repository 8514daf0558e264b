using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>Moves and opens the camera beside it until an object fills the view, once, at its start.</summary>
public sealed class CameraFOVFitter : Component
{
    public required SceneObject TargetObject { get; init; }

    /// <summary>The height to show by the window's shape. A shape without one takes that of the next narrower.</summary>
    public required IReadOnlyDictionary<Aspect, float> ObjectSizes { get; init; }

    /// <summary>Whether the camera serves the wide layout.</summary>
    public bool IsLandscape { get; init; }
    public Aspect ChoosenAspect { get; private set; }
    public float ChoosenSize { get; private set; }

    protected override void Started()
    {
        var screen = Host.Current.Screen;
        ChoosenAspect = IsLandscape ? AspectAdjuster.GetAspect(screen.Width, screen.Height) : AspectAdjuster.GetAspect(screen.Height, screen.Width);
        ChoosenSize = AspectAdjuster.FromWidest(ChoosenAspect).Select(shape => ObjectSizes.GetValueOrDefault(shape))
            .FirstOrDefault(static size => size > 0);
        if (ChoosenSize <= 0)
        {
            Host.Current.Log.Error($"{Owner.Path} has no size to show for {ChoosenAspect}.");
            return;
        }
        var camera = Owner.Get<Camera>()!;
        if (camera.IsOrthographic)
        {
            camera.OrthographicSize = ChoosenSize / 2;
            return;
        }
        camera.FieldOfView = QVHelper.GetFieldOfView(TargetObject.Pose.WorldPosition, ChoosenSize, camera);
        var view = camera.PixelArea;
        var shown = ChoosenSize * view.Height / Math.Min(view.Height, screen.Width);
        var distance = shown / (2 * MathF.Tan(camera.FieldOfView * MathF.PI / 360));
        Pose.WorldPosition = new Vector3(Pose.WorldPosition.X, Pose.WorldPosition.Y, -distance);
    }
}
