using Brinewake.Server.Economy;
using Brinewake.Server.Players;

namespace Brinewake.Server.Matches;

static class MatchAnswers
{
    extension(MatchAnswer)
    {
        public static MatchAnswer Of(Player player) => new(player.Record.Statistics, player.Balances);
    }
}
