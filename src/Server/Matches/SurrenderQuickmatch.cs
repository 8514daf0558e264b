using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Matches;

/// <summary>Given up properly, a match costs no honor.</summary>
sealed class SurrenderQuickmatch(MatchBook book) : NamedScript<SurrenderQuickmatch.Request, MatchAnswer>("ChampionshipSurrenderQuickmatch")
{
    public sealed record Request(bool LastMatchWasRanked = false) : Finds;

    protected override async Task<MatchAnswer> Run(Player player, Request request)
    {
        var open = await book.End(player, request, isRated: false);
        book.Surrender(player, open, request.LastMatchWasRanked);
        return MatchAnswer.Of(player);
    }
}
