using Brinewake.Server.Economy;
using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Matches;

/// <summary>A match that has broken off before the first shot has not been, and its ticket comes back.</summary>
sealed class OpponentNeverCameScript(Referee referee)
    : Script<OpponentNeverCame, OpponentNeverCame.Answer>
{
    protected override async Task<OpponentNeverCame.Answer> Run(Player player, OpponentNeverCame request)
    {
        if (player.Record.OpenMatch is { } match && match.HasBegunWith(request.Begun)
            && await referee.Find(player, match) is { HasShot: false } seen && seen.IsOffFor(player.Id))
        {
            MatchBook.TakeOff(player, match);
            await referee.TakeStakeBack(player, match, seen);
        }
        return new OpponentNeverCame.Answer(player.Balances);
    }
}
