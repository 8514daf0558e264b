namespace Quarvel.Corvane.Interface;

public abstract class AspectAdjuster<T> : AspectAdjuster where T : AspectVariant
{
    /// <summary>Each set with its entries.</summary>
    public required IReadOnlyList<IReadOnlyList<T>> Variants { get; init; }

    /// <summary>The settings that a set has for the window as it is.</summary>
    public T? GetVariant(int number) => number > 0 && number <= Variants.Count ? Choose(Variants[number - 1]) : null;

    protected abstract void Apply(T variant);

    protected sealed override bool TryApply(int number)
    {
        if (GetVariant(number) is not { } variant)
            return false;
        Apply(variant);
        return true;
    }
}
