/*
 * Fetches the tournament's state for the caller, settles what is due to him, and lets him join its
 * channel. The answer holds the bracket, the channel and its history, which is empty when joining
 * gives none.
 */
using Brinewake.Server.Brackets;
using Brinewake.Server.Channels;
using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Tournaments;

/// <summary>Shows a tournament to its players, who hear its channel from now on.</summary>
sealed class GetEliminationMatchScript(IGrainFactory grains, TournamentDoors doors, TournamentBook book)
    : Script<GetEliminationMatch, GetEliminationMatch.Answer>
{
    protected override async Task<GetEliminationMatch.Answer> Run(Player player, GetEliminationMatch request)
    {
        var state = (await grains.FindTournament(request.MatchId).Show(player.Id)).Read<TournamentState>();
        // The statistics go out only when this returns true; otherwise they are left null.
        var hasWon = await book.Settle(player);
        var channel = ChannelName.OfTournament(state.MatchId);
        return new GetEliminationMatch.Answer(
            await book.Show(player, state), channel, await grains.TryJoin(doors, player, channel) ?? new ChannelHistory([]))
        {
            Statistics = hasWon ? player.Record.Statistics : null,
        };
    }
}
