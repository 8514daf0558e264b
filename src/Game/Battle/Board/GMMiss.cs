/*
 * Shows a miss and dims its sprite from full opacity to 0.62, by a delayed tween or at once
 * through SetFinalAnimationState. Without a sprite neither does anything.
 */
namespace Quarvel.Corvane;

/// <summary>Water.</summary>
public sealed class GMMiss : GridMarker
{
    const float Opacity = 0.62f;
    Sprite? spriteMiss;

    protected override void Created() => spriteMiss = Show("Grid/MissMarker")?.GetInTree<Sprite>();

    public override void DoSetAnimation()
    {
        if (spriteMiss is not null)
            Tween.Value(spriteMiss, 1, Opacity, 0.25f, Fade).With(Ease.OutSine).After(0.25f);
    }

    public override void SetFinalAnimationState() => Fade(Opacity);

    void Fade(float opacity)
    {
        if (spriteMiss is not null)
            spriteMiss.Tint = spriteMiss.Tint.WithAlpha(opacity);
    }
}
