using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>Moves an element aside while an advertising banner takes its room.</summary>
public sealed class AdInterfaceExtension : Component
{
    bool last;

    public bool AdEnabled { get; set; } = true;
    public float BannerHeight { get; init; } = 64;

    protected override void Frame()
    {
        if (last == AdEnabled)
            return;
        Owner.Element!.Position += new Vector2(0, BannerHeight * (AdEnabled ? -0.5f : 0.5f));
        last = AdEnabled;
    }
}
