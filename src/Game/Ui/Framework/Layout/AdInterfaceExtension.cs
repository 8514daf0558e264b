using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>Moves an element aside while an advertising banner takes its room.</summary>
public sealed class AdInterfaceExtension : Component
{
    bool _last;

    public bool adEnabled { get; set; } = true;
    public float bannerHeight { get; init; } = 64;

    protected override void Frame()
    {
        if (_last == adEnabled)
            return;
        Owner.Element!.Position += new Vector2(0, bannerHeight * (adEnabled ? -0.5f : 0.5f));
        _last = adEnabled;
    }
}
