namespace Quarvel.Corvane.Interface;

/// <summary>Tells a screen whether it is higher than wide, at the beginning and each time the window turns.</summary>
public sealed class TwoLayouts : Component
{
    bool? isLandscape;

    public required Action Portrait { get; init; }
    public required Action Landscape { get; init; }

    protected override void Created() => Follow();

    protected override void Frame()
    {
        // After a change of the window's size, elements in rows and columns still have their old one.
        Canvas.LayOutAll();
        Follow();
    }

    void Follow()
    {
        var size = Owner.Element!.Size;
        var now = size.X > size.Y;
        if (now == isLandscape)
            return;
        isLandscape = now;
        (now ? Landscape : Portrait)();
    }
}
