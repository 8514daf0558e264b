namespace Quarvel.Corvane.Interface;

/// <summary>A sign of what the pointer can do with a picture. It comes with the picture, and soon leaves it free.</summary>
public sealed class InfoIcon : Component
{
    const float Delay = 2;
    const float Duration = 2;
    const float Size = 48;
    readonly Picture icon;

    InfoIcon(Picture icon) => this.icon = icon;

    public static InfoIcon Make(SceneObject picture, Icon icon)
    {
        var sign = Kit.Sign(picture, icon, Look.Text, Size);
        sign.Owner.Element!.Place(new(0.5f, 0), new(0.5f, 0), new(0.5f, 0), new(0, Look.Margin), new(Size));
        return sign.Owner.Add(new InfoIcon(sign));
    }

    protected override void Enabled()
    {
        icon.Tint = Look.Text;
        icon.FadeTo(0, Duration).After(Delay);
    }

    protected override void Disabled() => Tween.Kill(icon);
}
