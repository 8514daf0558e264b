namespace Quarvel.Corvane.Ads;

/// <summary>What watching an advertisement brings, and how often in a day.</summary>
public static class RewardedVideoReward
{
    const string CounterKey = "DailyAwardedBattleRatedGameTicketsCounter";

    /// <summary>Raised when a reward has arrived.</summary>
    public static event Action<CurrencyType>? OnCurrencyAwarded;

    public static int AwardedBattleRatedGameTicketsMax { get; set; } = 5;

    public static int DailyAwardedBattleRatedGameTicketsCounter
    {
        get => PlayerPrefsWrapper.GetInt(CounterKey);
        set => PlayerPrefsWrapper.SetInt(CounterKey, value);
    }

    public static void RaiseOnCurrencyAwarded(CurrencyType currency) => OnCurrencyAwarded?.Invoke(currency);
}
