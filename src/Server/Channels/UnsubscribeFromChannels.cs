using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Channels;

sealed class UnsubscribeFromChannels() : NamedScript<UnsubscribeFromChannels.Request, Done>("UnsubscribeFromChannels")
{
    public sealed record Request(string[] Channels);

    protected override Task<Done> Run(Player player, Request request)
    {
        foreach (var channel in request.Channels)
            player.LeaveChannel(channel);
        return Task.FromResult(new Done());
    }
}
