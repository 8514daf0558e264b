namespace Brinewake.Wire;

/// <summary>Buys what only event coins can buy.</summary>
public sealed record UnlockEventReward(long RequestedAmount, Ware EventReward, string Currency) : Finds, ICall<Sale>
{
    public static string Name => "UnlockEventReward";
}
