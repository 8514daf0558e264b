namespace Quarvel.Corvane;

/// <summary>One of the game's currencies: the balance that the server last told.</summary>
public abstract class Currency<T> where T : Currency<T>
{
    public static event Action<int>? OnAmountChanged;

    public static int Amount { get; private set; }
    public static LiveValue<int> Balance { get; } =
        new(static () => Amount, static told => OnAmountChanged += told, static told => OnAmountChanged -= told);

    public static void Set(int balance)
    {
        if (Amount == balance)
            return;
        Amount = balance;
        OnAmountChanged?.Invoke(balance);
    }
}
