namespace Brinewake.Wire;

/// <summary>The tournaments that anybody may join, each for <see cref="PublicEliminationMatchSetupData"/>.</summary>
public sealed record GetPublicEliminationMatches(string? AppVersion = null) : ICall<GetPublicEliminationMatches.Answer>
{
    public static string Name => "elimination/GetPublicEliminationMatches";

    public sealed record Answer(Offer PublicMatches);
    public sealed record Offer(Record[] Permanent, Record[] Temporary);
}
