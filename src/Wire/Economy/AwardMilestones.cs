namespace Brinewake.Wire;

/// <summary>Asks for the pay of milestones, which are named such as "xp2000". What they pay is for the server to say.</summary>
public sealed record AwardMilestones(string Currency, Record ExtraData) : ICall<Awarded>
{
    public static string Name => "AwardMilestoneRewardCurrency";
}
