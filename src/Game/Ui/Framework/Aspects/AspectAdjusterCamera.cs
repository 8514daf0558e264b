namespace Quarvel.Corvane.Interface;

/// <summary>
/// Sets the camera beside it by the window's shape. Nothing in the game calls it; whoever owns a camera does this, such as BattleStage.
/// </summary>
public sealed class AspectAdjusterCamera : AspectAdjuster<AspectVariantCamera>
{
    protected override void Apply(AspectVariantCamera variant)
    {
        var camera = Owner.Get<Camera>()!;
        Pose.Position = variant.Position ?? Pose.Position;
        camera.OrthographicSize = variant.Size ?? camera.OrthographicSize;
        camera.FieldOfView = variant.Fov ?? camera.FieldOfView;
        camera.Viewport = variant.Viewport ?? camera.Viewport;
        Pose.Angles = variant.Rotation ?? Pose.Angles;
    }
}
