namespace Brinewake.Server.Rooms;

/// <summary>Who seeks a room, by which filter, and how a room of his own would be, if he wants one. Its properties are JSON.</summary>
[GenerateSerializer, Immutable]
public sealed record Seeker(Visitor Visitor, string Filter, string? WaitsIn, RoomPlan? Plan, string Properties);
