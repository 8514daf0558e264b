namespace Brinewake.Wire;

/// <summary>A game tries to come back into its room.</summary>
public sealed record LogRoomServiceReconnect(string Message, Record? Data = null) : GameReport(Message, Data), ICall<Done>
{
    public static string Name => "logging/LogRoomServiceReconnect";
}
