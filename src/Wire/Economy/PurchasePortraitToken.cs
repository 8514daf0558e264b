namespace Brinewake.Wire;

/// <summary>Buys the right to another picture in the place of an own one.</summary>
public sealed record PurchasePortraitToken(long? Cost) : ITokenPurchase
{
    public static string Name => "PurchaseTokenChangeCustomPortrait";
}
