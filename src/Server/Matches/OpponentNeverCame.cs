using Brinewake.Server.Accounts;
using Brinewake.Server.Economy;
using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Matches;

/// <summary>A match whose opponent has gone before the first shot has not been, and its ticket comes back.</summary>
// Waits for online matches: their room knows whether he came. Until then the time alone tells.
sealed class OpponentNeverCame(MatchBook book)
    : Script<OpponentNeverCame.Request, OpponentNeverCame.Answer>("OpponentDisconnectedBeforeGameStart")
{
    public sealed record Request(string? GameType = null);
    public sealed record Answer(Dictionary<string, Balance> Currency);

    protected override Task<Answer> Run(Player player, Request request)
    {
        var until = player.Now.AddSeconds(-book.Rules.AloneForSeconds).ToUnixTimeMilliseconds();
        if (player.Record.OpenMatch is { } match && match.At >= until)
        {
            player.Record.OpenMatch = null;
            if (match.Rated is not null)
                player.Earn(CurrencyId.BattleRatedGameTickets, 1);
        }
        return Task.FromResult(new Answer(player.Balances));
    }
}
