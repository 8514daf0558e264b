namespace Quarvel.Corvane;

/// <summary>What the server says about rated matches and the player's part in them.</summary>
public static class BattleRatingMatchSettings
{
    const int StartBattleRating = 400;
    static int battleRating = -1;

    /// <summary>Raised when the server may have changed it.</summary>
    public static event Action? OnBattleRatingRequiredRankChanged { add => RemoteConfigManager.Applied += value; remove => RemoteConfigManager.Applied -= value; }

    public static int RequiredRank => RemoteConfigManager.BattleRatingMatchRequiredRank;

    /// <summary>Who has no rating yet begins with the same one.</summary>
    public static int BattleRating { get => battleRating < 0 ? StartBattleRating : battleRating; set => battleRating = value; }
    public static int CurrentWeeklyBattleRatedGames { get; set; }

    /// <summary>The matches of a week after which its reward is open.</summary>
    public static int RequiredQualificationGames { get; set; } = 30;
}
