using Brinewake.Server.Scripts;

namespace Brinewake.Server.Players;

sealed class HeartbeatService() : Service<Heartbeat, Done>
{
    protected override Task<Done> Run(Player player, Heartbeat request) => Task.FromResult(new Done());
}
