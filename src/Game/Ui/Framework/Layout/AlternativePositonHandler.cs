using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>A second place for an element, taken when its screen asks for it.</summary>
public sealed class AlternativePositonHandler : Component
{
    public Vector3 AlternativePosition { get; init; }

    public void SetAlternativePosition() => Pose.Position = AlternativePosition;

    public static void ForceAlternativePosition(SceneObject parent)
    {
        foreach (var handler in parent.GetAllInTree<AlternativePositonHandler>())
            handler.SetAlternativePosition();
    }
}
