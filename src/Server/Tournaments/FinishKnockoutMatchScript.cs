/*
 * Takes the result of a tournament game. Run reports it to the tournament first, and only when the
 * tournament has counted it does the base class book the match, for which Count adds the knockout
 * score. The answer then shows the tournament as it stands, whether the game was counted or not.
 */
using Brinewake.Server.Content;
using Brinewake.Server.Matches;
using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Tournaments;

/// <summary>A game of a tournament. Who has won it, the tournament finds out.</summary>
sealed class FinishKnockoutMatchScript(
    MatchBook matches, MatchScores scores, ContentFiles content, IGrainFactory grains, TournamentBook book)
    : FinishMatch<FinishKnockoutMatch>(matches, scores, content)
{
    readonly MatchBook matches = matches;
    readonly MatchScores scores = scores;

    protected override async Task<MatchAnswer> Run(Player player, FinishKnockoutMatch match)
    {
        // Comes before the report, so a match that fails here never reaches the tournament.
        matches.Examine(match);
        var (round, game) = TournamentCalls.ReadPlace(match.EliminationData);
        // The call id goes along, so that the tournament can know a call that comes again.
        var report = new ToldResult(player.Id, round, game, match.GameResultFactor, player.CallId);
        var reply = await grains.FindTournament(match.EliminationMatchId).Take(report);
        if (reply.Reason == Reason.NoSuchTournament)
            throw new Refusal(StatusCodes.Status409Conflict, Reason.NoMatch, reply.Text); // a game must not send it for ever
        var state = reply.Read<TournamentState>();
        // HasCounted may be null, which is treated like false: the player gets a plain answer and
        // nothing is booked by the base class.
        var answer = state.HasCounted == true ? await base.Run(player, match) : MatchAnswer.Of(player);
        // Must come before the answer is built, which reads the statistics from the player's
        // record.
        await book.Settle(player);
        return answer with
        {
            Statistics = player.Record.Statistics,
            Match = await book.Show(player, state),
            MatchEnded = state.IsComplete ? true : null,
            MatchDataUpdated = true,
        };
    }

    protected override async Task<MovedBoards?> Count(Player player, FinishKnockoutMatch match)
    {
        await scores.AddKnockout(player, match.Score);
        // No boards have moved, as only the knockout score is added here.
        return null;
    }

    /// <summary>The game wants the tournament again, too.</summary>
    internal override string? Repeat(Player player) => null;
}
