using Brinewake.Server.Content;
using Brinewake.Server.Economy;
using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Matches;

/// <summary>A match that needs no beginning: against the computer, or between people who know each other.</summary>
abstract class FinishMatch<TMatch>(MatchBook book, MatchScores scores, ContentFiles content) : Script<TMatch, MatchAnswer>
    where TMatch : FinishedMatch, ICall<MatchAnswer>
{
    /// <summary>Brings the score onto the boards, and says how that has moved the player where games show it.</summary>
    protected virtual async Task<MovedBoards?> Count(Player player, TMatch match)
    {
        await scores.AddFriends(player, match.Score);
        return null;
    }

    protected override async Task<MatchAnswer> Run(Player player, TMatch match)
    {
        book.Examine(match);
        await MatchBook.Keep(player, match);
        await player.TakeFinds(match, content);
        var moved = await Count(player, match);
        return MatchAnswer.Of(player) with { LbRetval = moved, LbInfo = await scores.TellCompetitions(player) };
    }

    /// <summary>Where the match has moved him was told once.</summary>
    internal override string? Repeat(Player player) => Forms.Write(MatchAnswer.Of(player));
}
