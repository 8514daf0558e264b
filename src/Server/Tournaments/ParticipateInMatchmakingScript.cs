/*
 * Puts the caller on the waiting list of a public tournament, unless he already has a tournament,
 * which is then the answer. FindBegun is asked before and after joining, because his own arrival
 * may complete the list and begin the tournament. The list he waits in is kept in his record as
 * WaitsIn.
 */
using Brinewake.Server.Brackets;
using Brinewake.Server.Content;
using Brinewake.Server.Friends;
using Brinewake.Server.Players;
using Brinewake.Server.Scripts;
using Brinewake.Server.Talk;

namespace Brinewake.Server.Tournaments;

sealed class ParticipateInMatchmakingScript(IGrainFactory grains, ContentFiles content, Contenders contenders, Speech speech)
    : Script<ParticipateInMatchmaking, ParticipateInMatchmaking.Answer>
{
    const int LongestSummary = 5000;

    protected override async Task<ParticipateInMatchmaking.Answer> Run(Player player, ParticipateInMatchmaking request)
    {
        if (await FindBegun(player) is { } begun)
            return begun;
        if (content.FindTournament(request.MatchmakingId, player.Now) is not { } setup)
            throw new Refusal(StatusCodes.Status404NotFound, Reason.NoSuchTournament, "This tournament is no longer offered.");
        var list = grains.FindWaitingList(content, player, request.MatchmakingId);
        // He waits in one list at a time: another one is left first, while asking again for the
        // same list does not take him off it.
        if (player.Record.WaitsIn != list.GetPrimaryKeyString())
            await grains.StopWaiting(player);
        await SelfPortraits.Keep(player, request.ProfileSummary);
        var summary = Json.Write(speech.Describe(player, request.ProfileSummary));
        // Counted in characters of the JSON, so 5000 still pass and 5001 do not. The summary is
        // then written again without what his game told of him, leaving what the server knows.
        if (summary.Length > LongestSummary)
            summary = Json.Write(speech.Describe(player));
        var waiting = (await list.Join(player.Id, Json.Write(setup), summary)).Read<Record[]>();
        player.Record.WaitsIn = list.GetPrimaryKeyString();
        if (await FindBegun(player) is { } full)
        {
            // The list has done its work, so the record must not go on naming it.
            player.Record.WaitsIn = null;
            return full;
        }
        return new ParticipateInMatchmaking.Answer { Matchmaking = new(setup, waiting) };
    }

    /// <summary>
    /// Only a row with a tournament counts; its host may be null and is passed on as it is.
    /// </summary>
    async Task<ParticipateInMatchmaking.Answer?> FindBegun(Player player) =>
        await contenders.Find(player.Id) is { Tournament: { } match, Host: var owner }
            ? new ParticipateInMatchmaking.Answer { MatchId = match, OwnerId = owner } : null;
}
