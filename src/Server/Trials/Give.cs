using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Trials;

/// <summary>Gives the caller money, attributes and statistics, so that a trial can begin wherever it likes.</summary>
sealed class Give() : NamedScript<Give.Request, Give.Answer>("trial/Give")
{
    public sealed record Request
    {
        public Dictionary<string, long> Currencies { get; init; } = [];
        public Dictionary<string, long> Statistics { get; init; } = [];
        public Dictionary<string, string> Attributes { get; init; } = [];
    }

    public sealed record Answer(Dictionary<string, long> Currencies);

    public override bool IsForTrials => true;

    protected override Task<Answer> Run(Player player, Request request)
    {
        foreach (var (currency, amount) in request.Currencies)
            player.Record.Currencies[currency] = player.Record.Currencies.GetValueOrDefault(currency) + amount;
        foreach (var (name, number) in request.Statistics)
            player.Record.Statistics[name] = number;
        foreach (var (name, text) in request.Attributes)
            player.Record.Attributes[name] = text;
        return Task.FromResult(new Answer(player.Record.Currencies));
    }
}
