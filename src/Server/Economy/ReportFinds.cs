using Brinewake.Server.Content;
using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Economy;

/// <summary>Takes what was found while the server was out of reach, when no match or purchase brings it.</summary>
sealed class ReportFinds(ContentFiles content) : NamedScript<Finds, ReportFinds.Answer>("ReportFinds")
{
    public sealed record Answer(Dictionary<string, Balance> CurrencyMap);

    protected override async Task<Answer> Run(Player player, Finds finds)
    {
        await player.TakeFinds(finds, content);
        return new Answer(player.Balances);
    }
}
