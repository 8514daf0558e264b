namespace Brinewake.Wire;

/// <summary>Makes a room with a name that both players know. No filter finds it.</summary>
public sealed record CreateRoom(string GameVersion, string Room, RoomOptions Options) : ICall<RoomView>
{
    public static string Name => "room/create";
}
