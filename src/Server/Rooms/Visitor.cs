using Brinewake.Server.Players;

namespace Brinewake.Server.Rooms;

/// <summary>Who asks for a seat. The same call again finds the seat that it was given.</summary>
[GenerateSerializer, Immutable]
public sealed record Visitor(string Id, string? Name = null, string? Call = null, string? Merits = null)
{
    internal static Visitor From(Player player) =>
        new Visitor(player.Id, player.Record.Name ?? PlayerName.Nobody, player.CallId, Tell(player.Record.Merits, player.Now));

    internal static string Tell(Merits merits, DateTimeOffset now)
    {
        var told = merits.TellAll(now);
        told[SelfDescription.Placements] ??= new Record(); // an opponent's page shows them, also when there are none
        return Json.Write(told);
    }
}
