using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.AsyncMatches;

sealed class ReadAsyncMatchService(IGrainFactory grains) : Service<ReadAsyncMatch, AsyncMatchState>
{
    protected override Task<AsyncMatchState> Run(Player player, ReadAsyncMatch request) =>
        grains.Ask(request.MatchId, match => match.Read(player.Id));
}
