using Brinewake.Server.Content;
using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Economy;

/// <summary>Pays for a watched video, as often as the day allows, and never for two that nobody can have watched one after the other.</summary>
sealed class AwardRewardedVideoScript(ContentFiles content) : Script<AwardRewardedVideo, AwardRewardedVideo.Answer>
{
    /// <summary>The games' films take ten; the way of the first request may have taken longer than that of the second.</summary>
    const int LeastSeconds = 9;

    protected override Task<AwardRewardedVideo.Answer> Run(Player player, AwardRewardedVideo request)
    {
        if (!content.Read<Awards>("awards").Videos.TryGetValue(request.Code, out var video))
            return Task.FromResult(new AwardRewardedVideo.Answer(player.Balances, null, null));
        var today = player.Record.Videos = player.Record.Videos.At(player.Now);
        var seen = today.Counts.GetValueOrDefault(request.Code);
        var now = player.Now.ToUnixTimeMilliseconds();
        var isValid = seen < video.EachDay && Math.Abs(now - player.Record.LastVideo) >= LeastSeconds * 1000;
        if (isValid)
        {
            player.Record.LastVideo = now;
            today.Counts[request.Code] = seen + 1;
            player.Earn(video.Currency, video.Amount);
        }
        var untilTomorrow = (int)Math.Ceiling((TimeSpan.FromDays(1) - player.Now.UtcDateTime.TimeOfDay).TotalMinutes);
        return Task.FromResult(new AwardRewardedVideo.Answer(
            player.Balances, video.Currency == CurrencyId.Gold ? untilTomorrow : null, isValid ? true : null)
        {
            NoMoreBoosters = video.Currency == CurrencyId.Boosters && today.Counts.GetValueOrDefault(request.Code) >= video.EachDay ? true : null,
        });
    }
}
