namespace Brinewake.Engine;

/// <summary>A component that places its children or sizes its element before the next drawing.</summary>
public abstract class Arranger : Component
{
    protected internal abstract void Arrange(Element element);

    protected override void Enabled()
    {
        Owner.GetOrAdd<Element>().Arranger = this;
        Owner.Element!.RequestLayout();
    }

    protected override void Disabled()
    {
        if (Owner.Element is { } element && ReferenceEquals(element.Arranger, this))
            element.Arranger = null;
    }
}
