using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Matches;

sealed class AskAboutMatchService(Referee referee) : Service<AskAboutMatch, AskAboutMatch.Answer>
{
    protected override async Task<AskAboutMatch.Answer> Run(Player player, AskAboutMatch request) =>
        new(await referee.IsOver(player, request.Room))
        {
            Result = player.Record.OpenMatch is { } open && open.Room == request.Room ? (await referee.Find(player, open))?.ResultOf(player.Id) : null,
        };
}
