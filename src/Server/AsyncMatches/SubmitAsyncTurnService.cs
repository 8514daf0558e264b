using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.AsyncMatches;

sealed class SubmitAsyncTurnService(IGrainFactory grains) : Service<SubmitAsyncTurn, AsyncMatchState>
{
    protected override Task<AsyncMatchState> Run(Player player, SubmitAsyncTurn request)
    {
        if (request.MatchState.Text.Length > AsyncMatchCalls.LongestState)
            throw new FormatException("This is more than a match.");
        return grains.Ask(request.MatchId, match => match.Submit(player.Id, player.CallId, request.Version, request.MatchState.Text));
    }
}
