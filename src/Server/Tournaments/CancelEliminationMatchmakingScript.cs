/*
 * Takes the caller out of the waiting for a public tournament, and answers with that tournament
 * and those who go on waiting for it.
 */
using Brinewake.Server.Content;
using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Tournaments;

/// <summary>Also for a tournament that is no longer offered.</summary>
sealed class CancelEliminationMatchmakingScript(IGrainFactory grains, ContentFiles content)
    : Script<CancelEliminationMatchmaking, CancelEliminationMatchmaking.Answer>
{
    protected override async Task<CancelEliminationMatchmaking.Answer> Run(Player player, CancelEliminationMatchmaking request)
    {
        var setup = content.FindTournament(request.MatchmakingId, player.Now);
        await grains.StopWaiting(player);
        // With no setup no list is asked and nobody is shown as waiting, but StopWaiting has run
        // by then in either case.
        var others = setup is null ? [] : (await grains.FindWaitingList(content, player, request.MatchmakingId).Leave(player.Id)).Read<Record[]>();
        // A new Record, so that the participants are not written into the setup from the content
        // files.
        return new CancelEliminationMatchmaking.Answer(new Record(setup ?? new Record { ["id"] = request.MatchmakingId })
        {
            ["participants"] = others.ToList<object?>(),
        });
    }
}
