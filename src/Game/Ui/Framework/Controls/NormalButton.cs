namespace Quarvel.Corvane.Interface;

/// <summary>The standard button with a title. It gives way to every touch, also while it is switched off.</summary>
public sealed class NormalButton : QVButtonBase
{
    const float Faint = 0.2f;
    const float FaintFrame = 0.12f;
    static readonly Rgba chosen = new(1, 0.45f, 0.05f);
    static readonly Rgba open = new(1, 1, 1, 0.12f);
    float? frameOpacity;
    float? opacityBefore;

    public Label? Title { get; init; }

    /// <summary>How far the frame grows under the finger.</summary>
    public float SizeScale { get; init; } = 1.02f;

    /// <summary>Colours the button as the chosen one of several options, or as one that can be chosen.</summary>
    public void SetToggleButton(bool selected) => SetToggleButtonColor(this, selected);

    public static void SetToggleButtonColor(NormalButton button, bool selected)
    {
        button.Kind = ButtonKind.Option;
        if (button.ImageBackground is not { } background)
            return;
        if (background is Plate plate)
            plate.Image = Plates.Button(ButtonKind.Option);
        background.Tint = selected ? chosen : open;
    }

    /// <summary>Dresses the button for another meaning.</summary>
    public void SetKind(ButtonKind kind)
    {
        Kind = kind;
        if (ImageBackground is Plate plate)
            plate.Image = Plates.Button(kind);
    }

    /// <summary>Lets the button answer, or not, and fades it accordingly.</summary>
    public void SetEnabled(bool enabled)
    {
        On = enabled;
        frameOpacity = enabled ? 1 : FaintFrame;
        Fade(ImageFrame, frameOpacity.Value);
        if (!enabled)
        {
            opacityBefore ??= ImageBackground?.Tint.A;
            Fade(ImageBackground, Faint);
        }
        else if (opacityBefore is { } before)
        {
            Fade(ImageBackground, before);
            opacityBefore = null;
        }
        if (ImageBackground is not null)
            Fade(ImageIcon, enabled ? 1 : Faint);
        Fade(Title, enabled ? 1 : Faint);
    }

    protected override float FrameOpacity => frameOpacity ?? base.FrameOpacity;

    protected override void FingerDown()
    {
        Scale(ImageBackground, Shrunk);
        Scale(ImageFrame, SizeScale);
        base.FingerDown();
        SoundManager.PlayNormalButtonDown();
    }

    protected override void FingerUp()
    {
        Scale(ImageBackground, 1);
        Scale(ImageFrame, 1);
        base.FingerUp();
        SoundManager.PlayNormalButtonUp();
    }

    static void Fade(Visual? part, float opacity)
    {
        if (part is not null)
            part.Tint = part.Tint.WithAlpha(opacity);
    }
}
