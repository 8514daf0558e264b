namespace Quarvel.Corvane.Ads;

/// <summary>A video that somebody wants to see. Exactly one of its endings is told.</summary>
/// <param name="Placement">Which button has asked; some videos may not be seen too often there.</param>
/// <param name="Finished">Hears the amount that all videos report.</param>
public sealed record RewardedVideo(string? Placement, Action<int> Finished, Action Failed, Action Cancelled)
{
    /// <summary>What the player watches it for.</summary>
    public VideoGift? Gift { get; init; }
}
