/*
 * Lets the caller give up in a tournament. The tournament grain decides and returns its new state,
 * which the book then turns into the answer for this player.
 */
using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Tournaments;

/// <summary>Whoever is named in the request, only the caller himself gives up.</summary>
sealed class AbandonEliminationMatchScript(IGrainFactory grains, TournamentBook book)
    : Script<AbandonEliminationMatch, AbandonEliminationMatch.Answer>
{
    protected override async Task<AbandonEliminationMatch.Answer> Run(Player player, AbandonEliminationMatch request)
    {
        // A request that names nobody passes, since GiveUp gets the caller's own id in any case.
        if (request.PlayerId is { } named && named != player.Id)
            throw new FormatException("Nobody gives up for another.");
        var state = (await grains.FindTournament(request.EliminationMatchId).GiveUp(player.Id)).Read<TournamentState>();
        return new AbandonEliminationMatch.Answer(await book.Show(player, state));
    }
}
