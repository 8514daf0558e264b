namespace Brinewake.Wire;

/// <summary>Asks for an award once more. The reference names the highest step for which it was paid, such as "lvl7".</summary>
public sealed record DoubleAward(string Currency, string Reference, long Amount = 0) : ICall<Awarded>
{
    public static string Name => "DoubleCurrencyAward";
}
