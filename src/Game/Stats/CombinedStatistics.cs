namespace Quarvel.Corvane;

/// <summary>
/// The player's record as screens and other players see it: with that of the game's generation before, unless the player wants to see the
/// current one alone.
/// </summary>
public sealed class CombinedStatistics(Statistics latest, Statistics before)
{
    public static event Action? OnStatisticChanged;

    public Statistics Statistics => before.IsLoaded && !Options.GameOptions.OnlyShowLatestVersionStatistics ? latest.Sum(before) : latest;

    public static void RaiseStatisticsChangedEvent() => OnStatisticChanged?.Invoke();
}
