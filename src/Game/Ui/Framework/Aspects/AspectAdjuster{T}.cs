namespace Quarvel.Corvane.Interface;

public abstract class AspectAdjuster<T> : AspectAdjuster where T : AspectVariant
{
    public IReadOnlyList<T> listVariant1 { get; init; } = [];
    public IReadOnlyList<T> listVariant2 { get; init; } = [];
    public IReadOnlyList<T> listVariant3 { get; init; } = [];
    public IReadOnlyList<T> listVariant4 { get; init; } = [];
    public IReadOnlyList<T> listVariant5 { get; init; } = [];

    /// <summary>The settings that a set has for the window as it is.</summary>
    public T? GetVariant(int number) => Choose(number switch
    {
        1 => listVariant1,
        2 => listVariant2,
        3 => listVariant3,
        4 => listVariant4,
        5 => listVariant5,
        _ => [],
    });

    /// <summary>The settings with which the object begins, for panels that move it away and back.</summary>
    public T? GetStartVariant() => GetVariant(numberOfVariantToFireAtStart);

    protected abstract void Apply(T variant);

    protected sealed override bool TryApply(int number)
    {
        if (GetVariant(number) is not { } variant)
            return false;
        Apply(variant);
        return true;
    }
}
