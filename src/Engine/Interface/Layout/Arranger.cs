namespace Brinewake.Engine;

/// <summary>A component that places its children before the next drawing. Whatever is changed on it asks for that by itself.</summary>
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

    /// <summary>Sets a property on which the arrangement depends.</summary>
    protected void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        if (IsRunning)
            Owner.Element?.RequestLayout();
    }
}
