using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.AsyncMatches;

/// <summary>Hands an event on without keeping it.</summary>
sealed class SendEventService(IGrainFactory grains) : Service<SendEvent, Done>
{
    const int LongestType = 50;

    protected override async Task<Done> Run(Player player, SendEvent request)
    {
        if (!PlayerId.IsOne(request.To))
            throw new FormatException("An event goes to a player.");
        if (request.Type.Length > LongestType || request.Data.Text.Length > Protocol.LongestEvent)
            throw new FormatException("An event is shorter.");
        await grains.GetGrain<IPlayer>(request.To)
            .Tell((int)NoticeKind.Event, Forms.Write(new News<PlayerEvent>(new PlayerEvent(player.Id, request.Type, request.Data))));
        return new Done();
    }
}
