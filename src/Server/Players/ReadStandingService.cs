using Brinewake.Server.Scripts;

namespace Brinewake.Server.Players;

sealed class ReadStandingService() : Service<ReadStanding, ReadStanding.Answer>
{
    protected override Task<ReadStanding.Answer> Run(Player player, ReadStanding request) =>
        Task.FromResult(new ReadStanding.Answer(player.Record.Statistics, Balance.OfAll(player.Record), player.Record.Attributes));
}
