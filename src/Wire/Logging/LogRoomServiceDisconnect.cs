namespace Brinewake.Wire;

/// <summary>A game has lost its room, and how good its connection was before.</summary>
public sealed record LogRoomServiceDisconnect(string Message, Record? Data = null) : GameReport(Message, Data), ICall<Done>
{
    public static string Name => "logging/LogRoomServiceDisconnect";
}
