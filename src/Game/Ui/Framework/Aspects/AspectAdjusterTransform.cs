namespace Quarvel.Corvane.Interface;

/// <summary>Places an object of the world by the window's shape. Nothing in the game calls it; BattleStage does this for the boards.</summary>
public sealed class AspectAdjusterTransform : AspectAdjuster<AspectVariantTransform>
{
    protected override void Apply(AspectVariantTransform variant)
    {
        Pose.Position = variant.Position ?? Pose.Position;
        Pose.Scale = variant.Scale ?? Pose.Scale;
        Pose.Angles = variant.Rotation ?? Pose.Angles;
    }
}
