using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>Fills its parent from the left up to a part of its width.</summary>
public sealed class SlicedFillExtension : Component
{
    /// <summary>The filled part, from 0 to 1.</summary>
    public float Amount { get; private set; } = 0.5f;

    public void SetFillAmount(float fillAmount)
    {
        Amount = Math.Clamp(fillAmount, 0, 1);
        var element = Owner.Element!;
        element.AnchorMax = new Vector2(Amount, element.AnchorMax.Y);
    }
}
