namespace Quarvel.Corvane;

/// <summary>Something that happens at a certain experience.</summary>
public abstract record ExperienceMilestoneData(long Experience);

/// <summary>The player reaches this rank.</summary>
public sealed record RankExperienceMilestoneData(long Experience, int Rank) : ExperienceMilestoneData(Experience);

/// <summary>The player gets this much gold or so many universal blueprints, or the adornment of this number.</summary>
public sealed record RewardExperienceMilestoneData(long Experience, RewardType RewardType, int Amount = 0, int Id = 0)
    : ExperienceMilestoneData(Experience)
{
    /// <summary>A new one; none when the reward is money.</summary>
    public IDecoration? Adornment => RewardType switch
    {
        RewardType.Emblem => new Emblem(Id),
        RewardType.Frame => new Frame(Id),
        RewardType.OuterFrame => new OuterFrame(Id),
        RewardType.Nameplate => new NamePlate(Id),
        _ => null,
    };

    public static RewardExperienceMilestoneData From(RecordReader stored) =>
        new(stored.Long("xp", 0), (RewardType)stored.Int("type", 0), stored.Int("amount", 0), stored.Int("id", 0));

    public Record ToDictionary() => new() { ["xp"] = Experience, ["type"] = (long)RewardType, ["amount"] = (long)Amount, ["id"] = (long)Id };
}
