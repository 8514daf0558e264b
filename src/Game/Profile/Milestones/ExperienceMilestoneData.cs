namespace Quarvel.Corvane;

/// <summary>Something that happens at a certain experience.</summary>
public abstract record ExperienceMilestoneData(long Experience);

/// <summary>The player reaches this rank.</summary>
public sealed record RankExperienceMilestoneData(long Experience, int Rank) : ExperienceMilestoneData(Experience);

/// <summary>The player gets this much gold or so many universal blueprints, or the adornment of this number.</summary>
public sealed record RewardExperienceMilestoneData(long Experience, RewardType RewardType, int Amount = 0, int Id = 0)
    : ExperienceMilestoneData(Experience)
{
    /// <summary>None when it is money, or when the catalogue lacks it.</summary>
    public DecorationData? FindAdornment() => RewardType switch
    {
        RewardType.Emblem => EmblemIndex.Instance.GetData(Id),
        RewardType.Frame => FrameIndex.Instance.GetData(Id),
        RewardType.OuterFrame => OuterFrameIndex.Instance.GetData(Id),
        RewardType.Nameplate => NamePlateIndex.Instance.GetData(Id),
        _ => null,
    };
}
