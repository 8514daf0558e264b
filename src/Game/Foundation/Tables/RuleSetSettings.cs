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

    /// <summary>
    /// Experience needed for rank 2 and on. A won match brings some 330 points: ten of them make rank 5, two hundred rank 20.
    /// </summary>
    static readonly long[] experienceForRank =
    [
        200, 750, 1700, 3000, 4600, 6600, 9000, 11_500, 14_500, 18_000, 22_000, 26_000,
        30_500, 35_000, 40_000, 45_500, 51_000, 58_000, 64_000, 71_000, 78_000, 85_000, 93_000, 101_000,
        110_000, 118_000, 128_000, 137_000, 147_000, 157_000, 167_000, 178_000, 189_000, 201_000, 212_000, 224_000,
    ];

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
    public IReadOnlyList<long> ExperienceForRank => experienceForRank;
    public long MaxExperience => experienceForRank[^1];

    public int GetRankForExperience(long experience) => 1 + CountReached(experienceForRank, experience);

    /// <summary>-1 for a rank that does not exist.</summary>
    public long GetExperiencePointsNeedForRank(int rank) => rank switch
    {
        < 2 => 0,
        _ when rank > experienceForRank.Length + 1 => -1,
        _ => experienceForRank[rank - 2],
    };

    /// <summary>How far the player is on his way to the next rank, from 0 to 1.</summary>
    public float GetFillValueForExperience(long experience)
    {
        var reached = CountReached(experienceForRank, experience);
        if (reached == experienceForRank.Length)
            return 1;
        var from = reached == 0 ? 0 : experienceForRank[reached - 1];
        return (experience - from) / (float)(experienceForRank[reached] - from);
    }

    /// <summary>The key of the title in the table "Ranks"; the diamond ranks share the last one.</summary>
    public static string GetRankTitle(int rank) => "rank_" + UnitRecord.Text(Math.Clamp(rank, 1, MaxRank));
    public static string GetLocalizedRankTitle(int rank) => Texts.Of("Ranks/" + GetRankTitle(rank));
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
