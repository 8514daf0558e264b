using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>A day of battles on the way to a special ship.</summary>
public sealed class DailyCompletedBattleEntry : Component
{
    public const float Size = 44;
    const float Seconds = 0.25f;
    readonly float size;
    bool isCompleted;
    SceneObject goActive = null!;
    SceneObject goInactive = null!;
    SceneObject effectShow = null!;

    public static DailyCompletedBattleEntry Make(SceneObject parent, string name = "Day", float size = Size) =>
        Kit.Box(parent, name, size, size).Add(new DailyCompletedBattleEntry(size));

    DailyCompletedBattleEntry(float size) => this.size = size;

    public void Init(bool isActive)
    {
        isCompleted = isActive;
        if (IsRunning)
            (goActive.Active, goInactive.Active, effectShow.Active) = (isActive, !isActive, false);
    }

    /// <summary>The day has just been completed.</summary>
    public void AnimateProgress()
    {
        Init(isActive: true);
        goActive.Pose.Scale = new Vector3(1.25f);
        goActive.ScaleTo(1, Seconds);
        SoundManager.PlayShowDailyBattlesCompletedAppear();
        effectShow.Active = true;
        effectShow.Get<Picture>()!.FadeTo(0, 4 * Seconds);
    }

    protected override void Created()
    {
        effectShow = Kit.Glow(Owner, Look.Gain, 2 * size, 2 * size).Owner;
        goInactive = Kit.Sign(Owner, Icon.Star, Look.Line, size).Owner;
        goActive = Kit.Sign(Owner, Icon.Star, Look.Gain, size).Owner;
    }

    /// <summary>It may have been told how it stands before it came into view.</summary>
    protected override void Enabled() => Init(isCompleted);
}
