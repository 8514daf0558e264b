namespace Quarvel.Corvane.Interface;

public abstract class AspectAdjuster<T> : AspectAdjuster where T : AspectVariant
{
    public IReadOnlyList<T> ListVariant1 { get; init; } = [];
    public IReadOnlyList<T> ListVariant2 { get; init; } = [];
    public IReadOnlyList<T> ListVariant3 { get; init; } = [];
    public IReadOnlyList<T> ListVariant4 { get; init; } = [];
    public IReadOnlyList<T> ListVariant5 { get; init; } = [];

    /// <summary>The settings that a set has for the window as it is.</summary>
    public T? GetVariant(int number) => Choose(number switch
    {
        1 => ListVariant1,
        2 => ListVariant2,
        3 => ListVariant3,
        4 => ListVariant4,
        5 => ListVariant5,
        _ => [],
    });

    /// <summary>The settings with which the object begins, for panels that move it away and back.</summary>
    public T? GetStartVariant() => GetVariant(NumberOfVariantToFireAtStart);

    protected abstract void Apply(T variant);

    protected sealed override bool TryApply(int number)
    {
        if (GetVariant(number) is not { } variant)
            return false;
        Apply(variant);
        return true;
    }
}
