using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>
/// Marks an entry of a list as new. It draws the eye for a moment and then steps back, until the player chooses the entry.
/// </summary>
public abstract class BadgeDelayedDismiss : BadgeController
{
    const float PulseSeconds = 0.5f;
    const int Pulses = 6;
    static readonly Rgba fadeOutColor = Look.Steel;

    /// <summary>Whether seeing the entry is enough. It then counts as seen when it has stood there for a while.</summary>
    public bool IsWatchedOnView { get; init; }

    public override int Count => IsNew ? 1 : 0;
    public bool IsVisible => IsRunning && GoBadge.Active;
    protected abstract bool IsNew { get; }

    /// <summary>The player has chosen the entry, or looked at it for long enough.</summary>
    public void SetWatched()
    {
        if (IsNew)
            MarkSeen();
        OnUpdateCounter();
    }

    /// <summary>Stores that what it stands for is no longer new.</summary>
    protected abstract void MarkSeen();

    protected override string Write(int count) => Texts.Of("Windows/NEW");

    protected override void Enabled()
    {
        base.Enabled();
        if (IsVisible)
            FadeOutBadge();
    }

    protected override void Disabled()
    {
        base.Disabled();
        Tween.Kill(GoBadge);
        GoBadge.Pose.Scale = Vector3.One;
    }

    void FadeOutBadge()
    {
        var background = GoBadge.Get<Plate>()!;
        background.Tint = Look.Alarm;
        GoBadge.ScaleTo(1.1f, PulseSeconds).Loop(Pulses, LoopKind.BackAndForth).WhenDone(() =>
        {
            background.Tint = fadeOutColor;
            if (IsWatchedOnView)
                SetWatched();
        });
    }
}
