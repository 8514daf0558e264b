using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Matches;

sealed class FinishRatedMatchScript(MatchBook book, RatedBook ratings, MatchScores scores) : Script<FinishRatedMatch, MatchAnswer>
{
    protected override async Task<MatchAnswer> Run(Player player, FinishRatedMatch match)
    {
        var open = await book.EndPlayed(player, match, isRated: true);
        var opponent = new Record { ["ai"] = match.Opponent?.Ai ?? "none" };
        if (match.Opponent?.Surrendered == true)
            opponent["surrendered"] = true;
        if (await book.GoesOn(player, open))
            return MatchAnswer.Of(player);
        var result = default(double?);
        if (await book.HasBeen(player, open))
            result = await ratings.Count(player, open, match.GameResultFactor, new Record { ["opponent"] = opponent });
        else
            MatchBook.TakeOff(player, open);
        return MatchAnswer.Of(player) with
        {
            Result = result,
            LbInfo = await scores.TellCompetitions(player),
            Attributes = player.Record.TellAttributes(player.Now),
        };
    }
}
