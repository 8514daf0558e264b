namespace Quarvel.Corvane.Interface;

/// <summary>Lets the view's vignette come and go with the panel on the same object.</summary>
public sealed class VignettePanelEffect : Component
{
    Vignette? vignette;
    Panel? _panel;
    float _finalVignetteAmount;

    public void StartPopInAnimation(float duration)
    {
        if (vignette.Alive() is not { } shown)
            return;
        shown.On = true;
        Fade(shown, _finalVignetteAmount, duration);
    }

    public void StartPopOutAnimation(float duration)
    {
        if (vignette.Alive() is { } shown)
            Fade(shown, 0, duration).WhenDone(() => shown.On = false);
    }

    protected override void Created()
    {
        if (!Options.GameOptions.enableWaterEffect || Host.Current.Scenes.Find<Vignette>() is not { Amount: > 0 } found)
            return;
        (vignette, _finalVignetteAmount) = (found, found.Amount);
        _panel = Owner.Get<Panel>();
        _panel?.OnStartPopIn += StartPopInAnimation;
        _panel?.OnStartPopOut += StartPopOutAnimation;
    }

    protected override void Destroyed()
    {
        _panel?.OnStartPopIn -= StartPopInAnimation;
        _panel?.OnStartPopOut -= StartPopOutAnimation;
    }

    static Tween Fade(Vignette shown, float amount, float duration)
    {
        Tween.Kill(shown);
        return Tween.Value(shown, shown.Amount, amount, duration, value => shown.Amount = value);
    }
}
