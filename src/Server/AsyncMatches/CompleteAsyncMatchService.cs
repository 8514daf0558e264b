using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.AsyncMatches;

sealed class CompleteAsyncMatchService(IGrainFactory grains) : Service<CompleteAsyncMatch, AsyncMatchState>
{
    protected override Task<AsyncMatchState> Run(Player player, CompleteAsyncMatch request) =>
        grains.Ask(request.MatchId, match => match.Complete(player.Id));
}
