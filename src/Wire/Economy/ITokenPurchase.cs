namespace Brinewake.Wire;

/// <summary>Buys the right to change something once.</summary>
public interface ITokenPurchase : ICall<TokenSale>
{
    /// <summary>The price that the player has read. Older games do not tell it.</summary>
    long? Cost { get; }
}
