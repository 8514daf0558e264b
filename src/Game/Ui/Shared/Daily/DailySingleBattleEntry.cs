using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>One of today's battles, with its number once it is fought.</summary>
public sealed class DailySingleBattleEntry : Component
{
    public const float Size = 56;
    const float Seconds = 0.5f;
    bool isFought;
    Picture imageActive = null!;
    Label counterActive = null!;

    public required int Number { get; init; }

    public static DailySingleBattleEntry Make(SceneObject parent, int number, float size = Size) =>
        Kit.Box(parent, $"Battle{number}", size, size).Add(new DailySingleBattleEntry { Number = number });

    public void Init(bool isActive)
    {
        isFought = isActive;
        if (IsRunning)
            imageActive.Owner.Active = counterActive.Owner.Active = isActive;
    }

    /// <summary>The battle has just been fought.</summary>
    public void AnimateProgress()
    {
        Init(isActive: true);
        (imageActive.Pose.Scale, imageActive.Pose.Angles) = (new Vector3(2), new Vector3(0, 0, 90));
        imageActive.Owner.ScaleTo(1, Seconds);
        imageActive.Owner.RotateTo(Vector3.Zero, Seconds);
        SoundManager.PlayShowDailyBattleAppear();
        counterActive.Tint = Look.Text.WithAlpha(0);
        counterActive.FadeTo(1, Seconds);
    }

    protected override void Created()
    {
        Kit.Box(Owner, "Open").Add(new Picture { Image = Plates.Disc, Tint = Look.Line.WithAlpha(0.55f) });
        imageActive = Kit.Box(Owner, "Fought").Add(new Picture { Image = Plates.Disc, Tint = Look.Action });
        counterActive = Kit.Figure(Owner, QVHelper.GetScoreFormat(Number), TextAlign.Center, "Number");
    }

    /// <summary>It may have been told how it stands before it came into view.</summary>
    protected override void Enabled() => Init(isFought);
}
