using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>A second place for an element, taken when its screen asks for it.</summary>
public sealed class AlternativePositonHandler : Component
{
    public Vector3 alternativePosition { get; init; }

    public void SetAlternativePosition() => Pose.Position = alternativePosition;

    public static void ForceAlternativePosition(SceneObject parent)
    {
        foreach (var handler in parent.GetAllInTree<AlternativePositonHandler>())
            handler.SetAlternativePosition();
    }
}
