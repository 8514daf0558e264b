namespace Quarvel.Corvane;

/// <summary>What the player has received for his experience: money of one kind, or adornments by their names.</summary>
public sealed record MilestoneGift(RewardType Type, long Amount, string? Names = null)
{
    public string Describe() => Names is null
        ? Texts.Of($"Windows/Milestone {Type}", ("amount", Amount))
        : Texts.Of("Windows/Milestone adornments", ("names", Names));
}
