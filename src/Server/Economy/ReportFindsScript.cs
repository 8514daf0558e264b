using Brinewake.Server.Content;
using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Economy;

/// <summary>Takes what was found while the server was out of reach, when no match or purchase brings it.</summary>
sealed class ReportFindsScript(ContentFiles content) : Script<ReportFinds, ReportFinds.Answer>
{
    protected override async Task<ReportFinds.Answer> Run(Player player, ReportFinds finds)
    {
        await player.TakeFinds(finds, content);
        return new ReportFinds.Answer(player.Balances);
    }
}
