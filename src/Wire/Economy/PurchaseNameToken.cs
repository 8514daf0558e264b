namespace Brinewake.Wire;

/// <summary>Buys the right to another name.</summary>
public sealed record PurchaseNameToken : ICall<TokenSale>
{
    public static string Name => "PurchaseTokenChangeUserName";
}
