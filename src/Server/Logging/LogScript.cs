using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Logging;

/// <summary>Puts into the server's log what a game reports about itself. Each type is a script of its own.</summary>
abstract class LogScript(string type, ILogger<LogScript> log) : NamedScript<LogScript.Request, Done>("logging/" + type)
{
    /// <summary>Enough for every report of the game; nobody fills our disk with more.</summary>
    const int Longest = 1000;

    public sealed record Request(string Message)
    {
        public Record? Data { get; init; }
    }

    protected override Task<Done> Run(Player player, Request request)
    {
        // As JSON, so that no player writes lines of his own into the log.
        var text = Json.Write(new Record { ["message"] = request.Message, ["data"] = request.Data });
        log.LogInformation("{Type} of {Player}: {Text}", type, player.Id, text[..Math.Min(text.Length, Longest)]);
        return Task.FromResult(new Done());
    }
}
