namespace Brinewake.Engine;

/// <summary>Gives an element the size that its content prefers, and arranges a group on the same object within it.</summary>
public sealed class SizeFitter : Component
{
    public bool FitsWidth { get; init; }
    public bool FitsHeight { get; init; } = true;

    protected override void Enabled()
    {
        Owner.GetOrAdd<Element>().Fitter = this;
        Owner.Element!.RequestLayout();
    }

    protected override void Disabled()
    {
        if (Owner.Element is { } element && ReferenceEquals(element.Fitter, this))
            element.Fitter = null;
    }

    internal void Fit(Element element)
    {
        if (FitsWidth)
            element.Width = Measure.PreferredWidth(element);
        if (FitsHeight)
            element.Height = Measure.PreferredHeight(element, element.Width);
    }
}
