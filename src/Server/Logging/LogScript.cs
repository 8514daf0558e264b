using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Logging;

/// <summary>Puts into the server's log what a game reports about itself.</summary>
abstract class LogScript<TReport>(ILogger<TReport> log) : Script<TReport, Done> where TReport : GameReport, ICall<Done>
{
    /// <summary>Enough for every report of the game; nobody fills our disk with more.</summary>
    const int Longest = 1000;

    protected override Task<Done> Run(Player player, TReport report)
    {
        // As JSON, so that no player writes lines of his own into the log.
        var text = Json.Write(new Record { ["message"] = report.Message, ["data"] = report.Data });
        log.LogInformation("{Type} of {Player}: {Text}", typeof(TReport).Name, player.Id, text[..Math.Min(text.Length, Longest)]);
        return Task.FromResult(new Done());
    }
}
