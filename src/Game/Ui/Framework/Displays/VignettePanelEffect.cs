namespace Quarvel.Corvane.Interface;

/// <summary>Lets the view's vignette come and go with the panel on the same object.</summary>
public sealed class VignettePanelEffect : Component
{
    Vignette? vignette;
    Panel? panel;
    float finalVignetteAmount;

    public void StartPopInAnimation(float duration)
    {
        if (vignette.Alive() is not { } shown)
            return;
        shown.On = true;
        Fade(shown, finalVignetteAmount, duration);
    }

    public void StartPopOutAnimation(float duration)
    {
        if (vignette.Alive() is { } shown)
            Fade(shown, 0, duration).WhenDone(() => shown.On = false);
    }

    protected override void Created()
    {
        if (!Options.GameOptions.EnableWaterEffect || Host.Current.Scenes.Find<Vignette>() is not { Amount: > 0 } found)
            return;
        (vignette, finalVignetteAmount) = (found, found.Amount);
        panel = Owner.Get<Panel>();
        panel?.OnStartPopIn += StartPopInAnimation;
        panel?.OnStartPopOut += StartPopOutAnimation;
    }

    protected override void Destroyed()
    {
        panel?.OnStartPopIn -= StartPopInAnimation;
        panel?.OnStartPopOut -= StartPopOutAnimation;
    }

    static Tween Fade(Vignette shown, float amount, float duration)
    {
        Tween.Kill(shown);
        return Tween.Value(shown, shown.Amount, amount, duration, value => shown.Amount = value);
    }
}
