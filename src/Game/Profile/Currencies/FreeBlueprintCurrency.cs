namespace Quarvel.Corvane;

/// <summary>Plans that fit any ship: the balance that the server last told, and those found since.</summary>
public static class FreeBlueprintCurrency
{
    /// <summary>Stands where a record would name a kind of ship.</summary>
    public const int UnitTypeValue = Loot.AnyUnitType;

    static int balance;
    static int toldAmount;

    public static event Action<int>? OnAmountChanged;

    public static int Amount => balance + FoundBlueprints.Count;
    public static LiveValue<int> Balance { get; } =
        new(static () => Amount, static told => OnAmountChanged += told, static told => OnAmountChanged -= told);

    public static void UpdateUnprocessed(List<Loot> loot) =>
        AddUnprocessed(loot.Where(static item => item.IsUniversalBlueprint).Sum(static item => item.Amount));

    public static void UpdateUnprocessed(List<BlueprintBoost> boosts) =>
        AddUnprocessed(boosts.Where(static boost => boost.IsUniversalBlueprint).Sum(static boost => boost.TotalAmount));

    /// <summary>Takes the server's balance.</summary>
    public static void Set(int newBalance)
    {
        balance = newBalance;
        TellAmount();
    }

    static void AddUnprocessed(int found)
    {
        if (found <= 0)
            return;
        FoundBlueprints.Add(found);
        TellAmount();
    }

    static void TellAmount()
    {
        if (Amount != toldAmount)
            OnAmountChanged?.Invoke(toldAmount = Amount);
    }
}
