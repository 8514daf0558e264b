namespace Brinewake.Wire;

/// <summary>Buys several adornments together: all of them or none.</summary>
public sealed record UnlockDecorations(long RequestedAmount, Ware[] Decorations, string Currency) : Finds, ICall<Sale>
{
    public static string Name => "UnlockDecorations";
}
