namespace Brinewake.Wire;

/// <summary>Buys the right to another name.</summary>
public sealed record PurchaseNameToken(long? Cost) : ITokenPurchase
{
    public static string Name => "PurchaseTokenChangeUserName";
}
