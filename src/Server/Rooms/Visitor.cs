using Brinewake.Server.Players;

namespace Brinewake.Server.Rooms;

/// <summary>Who asks for a seat. The same call again finds the seat that it was given.</summary>
[GenerateSerializer, Immutable]
public sealed record Visitor(string Id, string? Name = null, string? Call = null)
{
    internal static Visitor From(Player player) => new(player.Id, player.Record.Name, player.CallId);
}
