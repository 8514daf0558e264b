using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>A day of battles on the way to a special ship.</summary>
// Waits for the reward windows: DailyBattlesWindow
public sealed class DailyCompletedBattleEntry : Component
{
    const float Size = 44;
    const float Seconds = 0.25f;
    SceneObject goActive = null!;
    SceneObject goInactive = null!;
    SceneObject effectShow = null!;

    public static DailyCompletedBattleEntry Make(SceneObject parent, string name = "Day") =>
        Kit.Box(parent, name, Size, Size).Add(new DailyCompletedBattleEntry());

    public void Init(bool isActive) => (goActive.Active, goInactive.Active, effectShow.Active) = (isActive, !isActive, false);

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
        effectShow = Kit.Glow(Owner, Look.Gain, 2 * Size, 2 * Size).Owner;
        goInactive = Kit.Sign(Owner, Icon.Star, Look.Line, Size).Owner;
        goActive = Kit.Sign(Owner, Icon.Star, Look.Gain, Size).Owner;
        Init(isActive: false);
    }
}
