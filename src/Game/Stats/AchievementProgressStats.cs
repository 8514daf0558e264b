namespace Quarvel.Corvane;

/// <summary>What achievements need to know and no other counter tells. It travels with the player's record.</summary>
public sealed class AchievementProgressStats
{
    const int MaxDistinctPlayDays = 32;
    SortedSet<int> playDays = [];

    public ModeFirstPlayFlag ModesPlayed { get; private set; }
    public FleetFormationWinFlag FleetFormationWins { get; private set; }
    public ShotRuleWinFlag ShotRuleWins { get; private set; }
    public bool HasFirstWin { get; set; }
    public bool HasHighAccuracyWin { get; set; }
    public bool HasFiveHitTurn { get; set; }

    public int DistinctPlayDayCount => playDays.Count;

    /// <summary>The day by universal time, so that a journey makes no day twice.</summary>
    public static int TodayStamp => (int)(Host.Current.Clock.UtcNow - DateTime.UnixEpoch).TotalDays;

    public static FleetFormationWinFlag ToFleetFormationFlag(FleetSetupType fleetSetupType) => fleetSetupType switch
    {
        FleetSetupType.Standard => FleetFormationWinFlag.Standard,
        FleetSetupType.Classic => FleetFormationWinFlag.Classic,
        FleetSetupType.Russian => FleetFormationWinFlag.Russian,
        _ => FleetFormationWinFlag.None,
    };

    public static ShotRuleWinFlag ToShotRuleFlag(RuleType ruleType) => ruleType switch
    {
        RuleType.Streak => ShotRuleWinFlag.Streak,
        RuleType.OneShot => ShotRuleWinFlag.OneShot,
        RuleType.Chain => ShotRuleWinFlag.Chain,
        RuleType.Salvo => ShotRuleWinFlag.Salvo,
        >= RuleType.TwoShot and <= RuleType.SixShot => ShotRuleWinFlag.MultiShot,
        _ => ShotRuleWinFlag.None,
    };

    public void MarkModePlayed(ModeFirstPlayFlag mode) => ModesPlayed |= mode;
    public void MarkFleetFormationWin(FleetFormationWinFlag composition) => FleetFormationWins |= composition;
    public void MarkShotRuleWin(ShotRuleWinFlag rule) => ShotRuleWins |= rule;

    /// <summary>False when the day is known already. A full list no longer grows: no achievement asks for more days.</summary>
    public bool MarkPlayedToday() => playDays.Count < MaxDistinctPlayDays && playDays.Add(TodayStamp);

    /// <summary>Takes over all that another record of the same player knows.</summary>
    public void Merge(AchievementProgressStats other)
    {
        ModesPlayed |= other.ModesPlayed;
        FleetFormationWins |= other.FleetFormationWins;
        ShotRuleWins |= other.ShotRuleWins;
        HasFirstWin |= other.HasFirstWin;
        HasHighAccuracyWin |= other.HasHighAccuracyWin;
        HasFiveHitTurn |= other.HasFiveHitTurn;
        playDays = Latest(playDays.Union(other.playDays));
    }

    public Record ToDictionary() => StoredFields.Write(Visit);

    public void Visit(StoredFields fields)
    {
        ModesPlayed = fields.RareChoice("mfp", ModesPlayed);
        FleetFormationWins = fields.RareChoice("ffw", FleetFormationWins);
        ShotRuleWins = fields.RareChoice("srw", ShotRuleWins);
        playDays = fields.RareValue("dpd", playDays.Count == 0 ? null : playDays, ReadDays,
            static days => days.Select(static day => (object?)(long)day).ToList()) ?? [];
        HasFirstWin = fields.RareNumber("fw", HasFirstWin ? 1 : 0) != 0;
        HasHighAccuracyWin = fields.RareNumber("haw", HasHighAccuracyWin ? 1 : 0) != 0;
        HasFiveHitTurn = fields.RareNumber("fht", HasFiveHitTurn ? 1 : 0) != 0;
    }

    SortedSet<int> ReadDays(object? stored) =>
        stored is List<object?> days ? Latest(days.Select(static day => QVHelper.SafeIntCast(day))) : playDays;

    static SortedSet<int> Latest(IEnumerable<int> days) => [.. days.Distinct().OrderDescending().Take(MaxDistinctPlayDays)];
}
