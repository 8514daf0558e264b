namespace Brinewake.Wire;

/// <summary>Ends one visit. When this comes late, a newer visit of the same player stays.</summary>
public sealed record LeaveRoom(string Room, long Visit) : ICall<Done>
{
    public static string Name => "room/leave";
}
