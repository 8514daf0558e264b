using Brinewake.Server.Friends;
using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Matches;

/// <summary>Given up properly, a match costs no honor.</summary>
sealed class SurrenderQuickmatchScript(MatchBook book) : Script<SurrenderQuickmatch, MatchAnswer>
{
    protected override async Task<MatchAnswer> Run(Player player, SurrenderQuickmatch request)
    {
        var open = await book.End(player, request, isRated: false);
        await SelfPortraits.Keep(player, request.Friendsummary);
        book.Surrender(player, open, request.LastMatchWasRanked == true);
        return MatchAnswer.Of(player);
    }
}
