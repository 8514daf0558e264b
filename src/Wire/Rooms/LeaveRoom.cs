namespace Brinewake.Wire;

public sealed record LeaveRoom(string Room) : ICall
{
    public static string Name => "room/leave";
}
