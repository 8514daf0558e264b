namespace Quarvel.Corvane.Interface;

/// <summary>What the game's buttons share: a surface that gives way to the finger, a frame that answers it, and a title.</summary>
public abstract class QVButtonBase : Button
{
    protected const float Shrunk = 0.98f;

    /// <summary>Whether the panel slides the button in and out with itself.</summary>
    public bool IsVisible { get; set; } = true;

    /// <summary>What it means on its screen, for the eye and for the Enter key; none for what only stands beside it.</summary>
    public ButtonKind? Kind { get; internal set; }
    public Visual? ImageBackground { get; init; }
    public Visual? ImageFrame { get; init; }
    public Visual? ImageIcon { get; init; }

    /// <summary>The frame's colour while nobody points at the button.</summary>
    public Rgba RestingFrame { get; init; } = Look.Steel.WithAlpha(0.55f);

    public virtual void PopIn(float duration) => Host.Current.Log.Warning("Override PopIn()");
    public virtual void PopOut(float duration) => Host.Current.Log.Warning("Override PopOut()");

    public void SetTitle(string title)
    {
        if (Owner.GetInTree<Label>(includeInactive: true) is { } label)
            label.Text = title;
        else
            Host.Current.Log.Warning("Can't set Button-Title because there is no Text-Component");
    }

    protected override void Created() => Dress();

    protected override void Dress()
    {
        if (Owner.Get<ElementGroup>() is { } group)
            group.Opacity = IsInteractable ? 1 : 0.45f;
        if (ImageFrame.Alive() is { } frame)
            frame.Tint = (IsLit ? Rgba.White : RestingFrame) with { A = FrameOpacity };
    }

    protected virtual float FrameOpacity => IsLit ? 1 : RestingFrame.A;

    /// <summary>Whether the pointer or a finger is on the button, so that its frame shines.</summary>
    protected bool IsLit => IsInteractable && (IsHovered || IsPressed);

    /// <summary>Brings a part of the button to a scale, from wherever it stands.</summary>
    protected static void Scale(Visual? part, float scale)
    {
        if (part.Alive() is not { } visual)
            return;
        Tween.Kill(visual.Owner);
        visual.Owner.ScaleTo(scale, Look.Press);
    }
}
