namespace Brinewake.Server.Rooms;

public sealed class LobbyRecord
{
    public List<WaitingRoom> Rooms { get; init; } = [];
}
