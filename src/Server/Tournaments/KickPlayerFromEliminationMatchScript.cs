/*
 * Asks the tournament to remove another player on the caller's word, settles what is due to the
 * caller, and shows him the new state. The round and game go along if his game has sent them.
 */
using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Tournaments;

sealed class KickPlayerFromEliminationMatchScript(IGrainFactory grains, TournamentBook book)
    : Script<KickPlayerFromEliminationMatch, KickPlayerFromEliminationMatch.Answer>
{
    protected override async Task<KickPlayerFromEliminationMatch.Answer> Run(Player player, KickPlayerFromEliminationMatch request)
    {
        (int, int)? seen = request.EliminationData is { } told ? TournamentCalls.ReadPlace(told) : null;
        var state = (await grains.FindTournament(request.EliminationMatchId).Kick(player.Id, request.PlayerId, seen)).Read<TournamentState>();
        await book.Settle(player);
        // The end is told as true or not at all, never as false.
        return new KickPlayerFromEliminationMatch.Answer(await book.Show(player, state), state.IsComplete ? true : null);
    }
}
