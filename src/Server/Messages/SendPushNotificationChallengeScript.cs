using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Messages;

/// <summary>Tells somebody who has his game open that he is challenged. Nobody else can be reached: there is no push service for desktops.</summary>
sealed class SendPushNotificationChallengeScript(IGrainFactory grains, BlockLists blocks)
    : Script<SendPushNotificationChallenge, SendPushNotificationChallenge.Answer>
{
    /// <summary>Whoever calls more often is not heard, so that nobody covers another one's screen.</summary>
    static readonly TimeSpan pause = TimeSpan.FromSeconds(10);

    protected override async Task<SendPushNotificationChallenge.Answer> Run(Player player, SendPushNotificationChallenge request)
    {
        if (!PlayerId.IsOne(request.ProfileId) || request.ProfileId == player.Id)
            throw new FormatException("Nobody can be challenged there.");
        if ((await blocks.FindWhoBlocks(player.Id, request.ProfileId)).Length > 0)
            return new SendPushNotificationChallenge.Answer(IsBlocked: true);
        var now = player.Now.ToUnixTimeMilliseconds();
        if (Math.Abs(now - player.Record.LastChallenge) >= pause.TotalMilliseconds)
        {
            player.Record.LastChallenge = now;
            var challenge = Forms.Write(new Challenge(player.Id, player.Record.Name ?? ""));
            grains.GetGrain<IPlayer>(request.ProfileId).Tell((int)NoticeKind.Challenge, challenge).Ignore();
        }
        return new SendPushNotificationChallenge.Answer();
    }
}
