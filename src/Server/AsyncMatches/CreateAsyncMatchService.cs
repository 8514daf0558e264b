using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.AsyncMatches;

sealed class CreateAsyncMatchService(IGrainFactory grains) : Service<CreateAsyncMatch, AsyncMatchState>(CreateAsyncMatch.Name)
{
    protected override Task<AsyncMatchState> Run(Player player, CreateAsyncMatch request) => !PlayerId.IsOne(request.Opponent)
        ? throw new FormatException("A match is played against a player.")
        : grains.Ask($"{player.Id} {player.CallId}", match => match.Create(player.Id, request.Opponent));
}
