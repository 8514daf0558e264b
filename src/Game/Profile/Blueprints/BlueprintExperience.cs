namespace Quarvel.Corvane;

/// <summary>What a ship has learned. Each level that it reaches brings it a coat of paint.</summary>
public sealed class BlueprintExperience(Blueprint blueprint)
{
    /// <summary>Plain colours come most often.</summary>
    const int ChancesOfPlainColours = 5;

    const int PercentOfScore = 10;
    const float PassiveShare = 0.02f;

    /// <summary>A ship's experience has changed outside of a match.</summary>
    public static event Action<Blueprint>? Changed;

    public Blueprint Blueprint { get; } = blueprint;
    public long XP { get; set; }

    /// <summary>The coats of paint that it got for its levels.</summary>
    public int RewardedCount { get; private set; }

    public int Level => RuleSetSettings.Instance.GetShipLevelForExperience(XP, Blueprint.UnitType);
    public bool IsMaxExperience => XP >= Highest;

    /// <summary>0 at the top.</summary>
    public long NeededForNextLevel => IsMaxExperience ? 0 : Next - XP;
    public long FromLastToNextLevel => IsMaxExperience ? 0 : Next - Last;

    /// <summary>How much of the way to the next level is done.</summary>
    public float FillValue => IsMaxExperience ? 1 : (XP - Last) / (float)FromLastToNextLevel;

    /// <summary>What it has learned on this level, as a bar shows it; at the top everything.</summary>
    public string CurrentState => IsMaxExperience
        ? $"{Figures.Write(XP)} / MAX"
        : $"{Figures.Write(XP - Last)} / {Figures.Write(FromLastToNextLevel)}";

    long Highest => RuleSetSettings.Instance.GetMaxShipExperienceForUnit(Blueprint.UnitType);
    long Next => RuleSetSettings.Instance.GetShipExperiencePointsNeedForLevel(Level + 1, Blueprint.UnitType);
    long Last => RuleSetSettings.Instance.GetShipExperiencePointsNeedForLevel(Level, Blueprint.UnitType);

    /// <summary>Learns, up to the highest level, and returns the coats of paint that new levels bring. The caller saves.</summary>
    public List<string> Gain(long points) => RiseTo(Math.Max(XP, Math.Min(XP + points, Highest)));

    /// <summary>What a ship learns in port goes on beyond the highest level.</summary>
    public List<string> GainInPort(long points) => RiseTo(XP + points);

    /// <summary>Experience that comes outside of a match.</summary>
    public void AddExperience(long points)
    {
        Gain(points);
        Store();
    }

    /// <summary>A bought coat lifts the ship by the one level that would have brought it.</summary>
    public void AddPaintJobAndUpdateLevel(string paintJobShortCode)
    {
        XP += NeededForNextLevel;
        Own(paintJobShortCode);
        Store();
    }

    /// <summary>Gives the coats that the ship should have by its level.</summary>
    public void CheckAndUpdateRewards()
    {
        var count = PaintJobManager.Owned.Of(Blueprint.UnitType, Blueprint.FleetType, Blueprint.UniqueBattleUnitId).Count;
        // Whoever has them all gets no more, and need not be asked again.
        if (count < Math.Min(Level, PaintJobCode.All.Count) && GiveReward(count).Count > 0)
            Store();
    }

    /// <summary>How many hundredths of a match's score a ship that sails learns. No fleet adds to it yet.</summary>
    public static int GetBaseExperience() => PercentOfScore;
    public static int GetTotalBonus(FleetSetup _) => PercentOfScore;

    /// <summary>What each ship in port learns of a score.</summary>
    public static int GetPassiveScoreBonus(int score) => (int)(score * PassiveShare);

    public void FromDictionary(Record dict) => StoredFields.Read(new RecordReader(dict), Visit);
    public Record ToDictionary() => StoredFields.Write(Visit);

    List<string> RiseTo(long experience)
    {
        var before = Level;
        XP = experience;
        return Level > before ? GiveReward(before) : [];
    }

    List<string> GiveReward(int previousLevel)
    {
        var granted = new List<string>();
        for (var level = previousLevel + 1; level <= Level; level++)
        {
            if (DrawPaintJob() is not { } code)
                break;
            Own(code);
            granted.Add(code);
        }
        return granted;
    }

    string? DrawPaintJob()
    {
        var owned = PaintJobManager.Owned.Of(Blueprint.UnitType, Blueprint.FleetType, Blueprint.UniqueBattleUnitId).ToHashSet();
        var open = PaintJobCode.All.Where(code => !owned.Contains(code.ToString()))
            .SelectMany(static code => Enumerable.Repeat(code, code.Type == PaintJobType.Plastic ? ChancesOfPlainColours : 1)).ToList();
        return open.Count > 0 ? Host.Current.Chance.Pick(open).ToString() : null;
    }

    void Own(string code)
    {
        PaintJobManager.AddPaintJobId(Blueprint.UnitType, Blueprint.FleetType, Blueprint.UniqueBattleUnitId, code, isNew: true);
        RewardedCount++;
    }

    void Store()
    {
        PaintJobManager.Save();
        Profile.Instance.Blueprints.Save();
        Changed?.Invoke(Blueprint);
    }

    void Visit(StoredFields fields)
    {
        XP = fields.Value("xp", XP, QVHelper.SafeLongCast, static value => value);
        RewardedCount = fields.RareNumber("rc", RewardedCount);
    }
}
