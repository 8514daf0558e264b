namespace Brinewake.Wire;

/// <summary>Asks for the last award once more. The reference names its kind and its step, such as "lvl7".</summary>
public sealed record DoubleAward(string Currency, string Reference, long Amount = 0) : ICall<Awarded>
{
    public static string Name => "DoubleCurrencyAward";
}
