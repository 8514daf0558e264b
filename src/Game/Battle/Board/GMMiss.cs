namespace Quarvel.Corvane;

/// <summary>Water.</summary>
public sealed class GMMiss : GridMarker
{
    const float Opacity = 0.34f;
    Sprite spriteMiss = null!;

    protected override void Created() => spriteMiss = MarkerLook.MakeMiss(Owner);

    public override void DoSetAnimation() => Tween.Value(spriteMiss, 1, Opacity, 0.25f, Fade).With(Ease.OutSine).After(0.25f);
    public override void SetFinalAnimationState() => Fade(Opacity);

    void Fade(float opacity) => spriteMiss.Tint = Rgba.White.WithAlpha(opacity);
}
