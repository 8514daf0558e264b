using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Trials;

sealed class GiveScript : Script<Give, Give.Answer>
{
    public override bool IsForTrials => true;

    protected override Task<Give.Answer> Run(Player player, Give request)
    {
        foreach (var (currency, amount) in request.Currencies)
            player.Record.Currencies[currency] = player.Record.Currencies.GetValueOrDefault(currency) + amount;
        foreach (var (name, number) in request.Statistics)
            player.Record.Statistics[name] = number;
        foreach (var (name, text) in request.Attributes)
            player.Record.Attributes[name] = text;
        return Task.FromResult(new Give.Answer(player.Record.Currencies));
    }
}
