namespace Quarvel.Corvane.Interface;

/// <summary>Sets the camera beside it by the window's shape.</summary>
public sealed class AspectAdjusterCamera : AspectAdjuster<AspectVariantCamera>
{
    protected override void Apply(AspectVariantCamera variant)
    {
        var camera = Owner.Get<Camera>()!;
        Pose.Position = variant.position ?? Pose.Position;
        camera.OrthographicSize = variant.size ?? camera.OrthographicSize;
        camera.FieldOfView = variant.fov ?? camera.FieldOfView;
        camera.Viewport = variant.viewport ?? camera.Viewport;
        Pose.Angles = variant.rotation ?? Pose.Angles;
    }
}
