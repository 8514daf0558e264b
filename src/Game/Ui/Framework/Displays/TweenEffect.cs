using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>Draws the eye to an element from time to time.</summary>
public sealed class TweenEffect : Component
{
    static readonly Vector3 punch = new(0, 0, 16);
    const float Grown = 1.1f;

    public TweenEffectType EffectType { get; init; }

    protected override void Enabled() => Run(EffectType == TweenEffectType.PunchRotation ? Wiggle() : Pulse());

    protected override void Disabled()
    {
        Tween.Kill(Owner);
        (Pose.Scale, Pose.Angles) = (Vector3.One, Vector3.Zero);
    }

    IEnumerator<Wait> Wiggle()
    {
        while (true)
        {
            yield return Wait.Seconds(2);
            yield return Wait.For(Owner.PunchRotation(punch, 1, vibrato: 5));
        }
    }

    IEnumerator<Wait> Pulse()
    {
        while (true)
        {
            yield return Wait.Seconds(1);
            yield return Wait.For(Owner.ScaleTo(Grown, 0.5f));
            yield return Wait.For(Owner.ScaleTo(1, 0.5f));
            yield return Wait.Seconds(1);
        }
    }
}
