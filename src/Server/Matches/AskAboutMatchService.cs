using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Matches;

sealed class AskAboutMatchService(Referee referee) : Service<AskAboutMatch, AskAboutMatch.Answer>
{
    protected override async Task<AskAboutMatch.Answer> Run(Player player, AskAboutMatch request)
    {
        var meeting = player.Record.OpenMatch is { } open && open.Room == request.Room ? await referee.Find(player, open) : null;
        return new(await referee.IsOver(player, request.Room)) { Result = meeting?.ResultOf(player.Id) };
    }
}
