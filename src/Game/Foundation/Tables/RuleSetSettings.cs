namespace Quarvel.Corvane;

/// <summary>The tables of ranks, turn times and ship levels.</summary>
public sealed partial class RuleSetSettings
{
    public const int OfficerRank = 12;
    public const int CaptainRank = 16;
    public const int AdmiralRank = 20;
    public const int FleetAdmiralRank = 22;
    public const int MaxRank = 22;
    public const int MaxDiamondRank = 15;
    static RuleSetSettings? instance;

    int[] promotionRewards = [.. Enumerable.Range(0, MaxTotalRank - 1).Select(static step => 50 + (25 * step))];

    RuleSetSettings() { }

    /// <summary>What a medal adds to the score of a match.</summary>
    public readonly record struct MedalScoreData(MedalType Type, int Score);

    public static RuleSetSettings Instance => instance ??= new RuleSetSettings();
    public static int MaxTotalRank => MaxRank + MaxDiamondRank;

    public int MinTurnTimer => 5;
    public int MaxTurnTimer => 30;
    public int DefaultTurnTimer => 20;
    public int SetupTimer => 60;
    public IReadOnlyList<long> ExperienceForRank => RankTable.Experience;
    public long MaxExperience => RankTable.Experience[^1];

    public int GetRankForExperience(long experience) => RankTable.Of(experience);

    /// <summary>-1 for a rank that does not exist.</summary>
    public long GetExperiencePointsNeedForRank(int rank) => rank switch
    {
        < 2 => 0,
        _ when rank > RankTable.Experience.Count + 1 => -1,
        _ => RankTable.Experience[rank - 2],
    };

    /// <summary>How far the player is on his way to the next rank, from 0 to 1.</summary>
    public float GetFillValueForExperience(long experience)
    {
        var reached = CountReached(RankTable.Experience, experience);
        if (reached == RankTable.Experience.Count)
            return 1;
        var from = reached == 0 ? 0 : RankTable.Experience[reached - 1];
        return (experience - from) / (float)(RankTable.Experience[reached] - from);
    }

    /// <summary>The key of the title in the table "Ranks"; the diamond ranks share the last one.</summary>
    public static string GetRankTitle(int rank) => "rank_" + UnitRecord.Text(Math.Clamp(rank, 1, MaxRank));
    public static string GetLocalizedRankTitle(int rank) => Texts.Of("Ranks/" + GetRankTitle(rank));

    /// <summary>What is closed to lower ranks says so with this.</summary>
    public static string TellUnlocking(int rank) => Texts.Of("From the rank of {rank} on", ("rank", GetLocalizedRankTitle(rank)));

    public int ClampPreferredRoundLength(int val) => Math.Clamp(val, MinTurnTimer, MaxTurnTimer);
    public int GetPromotionRewardBonusForRank(int rank) => rank >= 2 && rank - 2 < promotionRewards.Length ? promotionRewards[rank - 2] : 0;

    public void ProcessPromotionReward(Record dict)
    {
        if (dict.GetValueOrDefault("uniblueprints") is List<object?> rewards)
            promotionRewards = [.. rewards.Select(static reward => QVHelper.SafeIntCast(reward))];
    }

    static int CountReached(IReadOnlyList<long> thresholds, long experience)
    {
        var count = 0;
        while (count < thresholds.Count && thresholds[count] <= experience)
            count++;
        return count;
    }
}
