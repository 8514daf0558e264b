using Brinewake.Server.Content;
using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Economy;

/// <summary>Pays for a watched video, as often as the day allows.</summary>
sealed class AwardRewardedVideo(ContentFiles content) : NamedScript<AwardRewardedVideo.Request, AwardRewardedVideo.Answer>("AwardRewardedVideo")
{
    public sealed record Request(int Code);

    /// <summary>The minutes last until the next gold can be earned. Whether it was valid shows by its presence.</summary>
    public sealed record Answer(Dictionary<string, Balance> CurrencyMap, int? RemainingTimeDailyGold, bool? Valid);

    protected override Task<Answer> Run(Player player, Request request)
    {
        if (!content.Read<Awards>("awards").Videos.TryGetValue(request.Code, out var video))
            return Task.FromResult(new Answer(player.Balances, null, null));
        var today = player.Record.Videos = player.Record.Videos.At(player.Now);
        var seen = today.Counts.GetValueOrDefault(request.Code);
        var isValid = seen < video.EachDay;
        if (isValid)
        {
            today.Counts[request.Code] = seen + 1;
            player.Earn(video.Currency, video.Amount);
        }
        var untilTomorrow = (int)Math.Ceiling((TimeSpan.FromDays(1) - player.Now.UtcDateTime.TimeOfDay).TotalMinutes);
        return Task.FromResult(new Answer(
            player.Balances, video.Currency == CurrencyId.Gold ? untilTomorrow : null, isValid ? true : null));
    }
}
