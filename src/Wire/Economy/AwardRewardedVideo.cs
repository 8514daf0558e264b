namespace Brinewake.Wire;

/// <summary>Asks for what a watched video brings.</summary>
public sealed record AwardRewardedVideo(int Code) : ICall<AwardRewardedVideo.Answer>
{
    public static string Name => "AwardRewardedVideo";

    /// <summary>The minutes last until the next gold can be earned. Whether it was valid shows by its presence.</summary>
    public sealed record Answer(Dictionary<string, Balance>? CurrencyMap, int? RemainingTimeDailyGold = null, bool? Valid = null) : IReceipt
    {
        /// <summary>Set when the day has no further booster for a video.</summary>
        public bool? NoMoreBoosters { get; init; }

        bool IReceipt.IsDue => Valid is not null;
    }
}
