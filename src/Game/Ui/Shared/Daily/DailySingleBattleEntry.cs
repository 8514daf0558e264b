using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>One of today's battles, with its number once it is fought.</summary>
// Waits for the reward windows: DailyBattlesWindow
public sealed class DailySingleBattleEntry : Component
{
    const float Size = 56;
    const float Seconds = 0.5f;
    Picture imageActive = null!;
    Label counterActive = null!;

    public required int Number { get; init; }

    public static DailySingleBattleEntry Make(SceneObject parent, int number) =>
        Kit.Box(parent, $"Battle{number}", Size, Size).Add(new DailySingleBattleEntry { Number = number });

    public void Init(bool isActive) => imageActive.Owner.Active = counterActive.Owner.Active = isActive;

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
        Owner.Add(new Plate { Image = Plates.Hollow });
        imageActive = Kit.Box(Owner, "Fought").Add(new Picture { Image = Plates.Disc, Tint = Look.Action });
        imageActive.Owner.Element!.Fill(6, 6, 6, 6);
        counterActive = Kit.Figure(Owner, QVHelper.GetScoreFormat(Number), TextAlign.Center, "Number");
        Init(isActive: false);
    }
}
