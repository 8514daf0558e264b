using System.Numerics;

namespace Quarvel.Corvane.Interface;

public sealed partial class PlayerPlate
{
    const float DurationTransition = 0.5f;
    Vector2? onscreenPosition;

    public void SetOffscreen()
    {
        onscreenPosition ??= Owner.Element!.Position;
        Owner.Active = false;
    }

    public void PopIn()
    {
        var element = Owner.Element!;
        if (Owner.Active)
            return;
        Owner.Active = true;
        var rest = onscreenPosition ?? element.Position;
        Tween.Kill(Owner);
        element.Position = rest + new Vector2(0, element.Height * 1.5f);
        element.SlideTo(rest, DurationTransition).With(Ease.OutCubic);
    }

    public void PopOut()
    {
        Tween.Kill(Owner);
        Owner.Active = false;
    }

    /// <summary>The layout has moved the plate.</summary>
    public void PutInto(Area place)
    {
        Tween.Kill(Owner);
        Owner.Element!.PutInto(place);
        onscreenPosition = Owner.Element.Position;
    }
}
