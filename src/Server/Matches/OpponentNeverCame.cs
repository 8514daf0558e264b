using Brinewake.Server.Economy;
using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Matches;

/// <summary>A match that has broken off before the first shot has not been, and its ticket comes back.</summary>
sealed class OpponentNeverCame(Referee referee)
    : NamedScript<OpponentNeverCame.Request, OpponentNeverCame.Answer>("OpponentDisconnectedBeforeGameStart")
{
    public sealed record Request(string? GameType = null);
    public sealed record Answer(Dictionary<string, Balance> Currency);

    protected override async Task<Answer> Run(Player player, Request request)
    {
        if (player.Record.OpenMatch is { } match && await referee.Find(player, match) is { HasShot: false } seen && seen.IsOffFor(player.Id))
            MatchBook.TakeOff(player, match);
        return new Answer(player.Balances);
    }
}
