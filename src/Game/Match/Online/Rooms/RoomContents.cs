namespace Quarvel.Corvane.Networking;

/// <summary>
/// The messages of a match as events of a room: a text, a number or nothing. Whoever tells of players or boards scrambles his text, so that
/// nobody reads it in passing.
/// </summary>
static class RoomContents
{
    static readonly (MatchMessage Message, RoomServiceEvent Event, bool IsScrambled)[] kinds =
    [
        (MatchMessage.PlayerData, RoomServiceEvent.SendPlayerData, true),
        (MatchMessage.FleetSetup, RoomServiceEvent.SendFleetSetup, true),
        (MatchMessage.Loot, RoomServiceEvent.SendLoot, false),
        (MatchMessage.Shot, RoomServiceEvent.SendShot, false),
        (MatchMessage.GameSnapshot, RoomServiceEvent.SendGameSnapshot, true),
        (MatchMessage.GameSnapshotProceeded, RoomServiceEvent.SendGameSnapshotProceeded, false),
        (MatchMessage.Rules, RoomServiceEvent.SendRules, false),
        (MatchMessage.DisconnectReason, RoomServiceEvent.SendDisconnectReason, false),
        (MatchMessage.RematchRequest, RoomServiceEvent.SendRematchRequest, true),
        (MatchMessage.GameSetupData, RoomServiceEvent.SendGameSetupData, true),
        (MatchMessage.ReconnectRejection, RoomServiceEvent.SendReconnectRejection, false),
        (MatchMessage.UpdateGameRules, RoomServiceEvent.SendUpdateGameRules, false),
        (MatchMessage.Shots, RoomServiceEvent.SendShots, false),
        (MatchMessage.ChatMessage, RoomServiceEvent.SendChatMessage, true),
        (MatchMessage.Surrender, RoomServiceEvent.SendSurrender, false),
        (MatchMessage.ReceiptConfirmation, RoomServiceEvent.SendReceiptConfirmation, false),
        (MatchMessage.RequestResendFleetSetup, RoomServiceEvent.RequestResendFleetSetup, false),
        (MatchMessage.RequestResendLoot, RoomServiceEvent.RequestResendLoot, false),
    ];

    public static (RoomServiceEvent Event, object? Content) Write(MatchMessage message, object? content)
    {
        var (_, code, isScrambled) = Array.Find(kinds, kind => kind.Message == message);
        if (content is Record or List<object?>)
            content = Json.Write(content);
        return (code, isScrambled && content is string text ? text.GetEncrypted() : content);
    }

    /// <summary>
    /// False when nobody knows such an event. A text that is damaged counts as none: the room has heard the event, too, and may judge by it.
    /// </summary>
    public static bool TryRead(int code, object? sent, out MatchMessage message, out object? content)
    {
        var index = Array.FindIndex(kinds, kind => (int)kind.Event == code);
        (message, content) = (index < 0 ? default : kinds[index].Message, sent);
        if (index < 0)
        {
            Host.Current.Log.Warning($"Nobody knows an event {code} of a room.");
            return false;
        }
        if (sent is not string text
            || message is MatchMessage.ReceiptConfirmation or MatchMessage.RequestResendFleetSetup or MatchMessage.RequestResendLoot)
            return true;
        try
        {
            content = Json.Read(kinds[index].IsScrambled ? text.GetDecrypted() : text);
            return true;
        }
        catch (Exception exception) when (Json.IsDamage(exception))
        {
            Host.Current.Log.Warning($"The opponent's {message} can't be read: {exception.Message}");
            content = null;
            return true;
        }
    }
}
