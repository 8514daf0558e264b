namespace Brinewake.Server.Rooms;

/// <summary>The room that a lobby has chosen for a player: he waits there already, or enters as a guest.</summary>
[GenerateSerializer, Immutable]
public sealed record Placement(string Room, bool IsGuest);
