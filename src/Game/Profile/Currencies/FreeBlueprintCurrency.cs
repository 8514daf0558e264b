namespace Quarvel.Corvane;

/// <summary>
/// Plans that fit any ship. Those found since the server was last told are kept here and shown with its balance; they can be spent
/// only together with a request that tells it.
/// </summary>
public static class FreeBlueprintCurrency
{
    /// <summary>Stands where a record would name a kind of ship.</summary>
    public const int UnitTypeValue = Loot.AnyUnitType;
    internal const string UnprocessedKey = "fbc_unprocsd";

    static int balance;

    public static event Action<int>? OnAmountChanged;

    public static int Amount => balance + Unprocessed;

    /// <summary>Found, and not yet known to the server.</summary>
    public static int Unprocessed => PlayerPrefsWrapper.GetInt(UnprocessedKey);

    public static void UpdateUnprocessed(List<Loot> loot) =>
        AddUnprocessed(loot.Where(static item => item.IsUniversalBlueprint).Sum(static item => item.Amount));

    public static void UpdateUnprocessed(List<BlueprintBoost> boosts) =>
        AddUnprocessed(boosts.Where(static boost => boost.IsUniversalBlueprint).Sum(static boost => boost.TotalAmount));

    /// <summary>Takes the server's balance, which holds those that a request has told it, and only those.</summary>
    public static void Set(int newBalance, int told = 0)
    {
        var before = Amount;
        balance = newBalance;
        if (told > 0)
            PlayerPrefsWrapper.SetInt(UnprocessedKey, Math.Max(0, Unprocessed - told));
        if (Amount != before)
            OnAmountChanged?.Invoke(Amount);
    }

    static void AddUnprocessed(int found)
    {
        if (found <= 0)
            return;
        PlayerPrefsWrapper.SetInt(UnprocessedKey, Unprocessed + found);
        OnAmountChanged?.Invoke(Amount);
    }
}
