namespace Quarvel.Corvane.Networking;

public sealed partial class RoomServiceManager
{
    const string RankedGame = "rankedGame";
    const string DefaultChatType = "defaultChatType";

    void Meet(RoomPlayer player)
    {
        ConnectionLog.AddStreamLine("PlayerEntered", $"{player.Name} {player.Id}");
        if (player.Number > 2)
        {
            networker.OnOpponentReconnects(player.Id);
            return;
        }
        if (NamedGameType != GameType.None && networker.OpponentId is { Length: > 0 } expected && expected != player.Id)
        {
            Host.Current.Log.Warning("Somebody else sits in the seat of the friend.");
            Disconnect();
            return;
        }
        Matchmaker.OnConnectionBetweenPlayerEstablished();
        networker.OnConnectionEstablished();
    }

    void LosePlayer(RoomPlayer player)
    {
        ConnectionLog.AddStreamLine("PlayerLeft", $"{player.Name} {player.Id}");
        if (!Matchmaker.SeekAnother())
            networker.OnOpponentDisconnectedFromNetwork();
    }

    /// <summary>The line was silent for too long. Whether the other player is still there, nobody here knows.</summary>
    void LoseRoom()
    {
        LogDisconnect("ClientTimeout");
        if (RoomMatchmaker.IsMatchmakingInProcess)
        {
            Matchmaker.OnDisconnected();
            networker.OnConnectionFailed(Answer.Refused(503, Reason.NoAnswer, ""));
            return;
        }
        networker.DisconnectionReason = NetworkDisconnectReason.ClientTimeout;
        networker.OnOpponentDisconnectedFromNetwork();
    }

    void ReportDisconnected(string cause)
    {
        LogDisconnect(cause);
        var wasSilent = isSilent;
        isSilent = false;
        if (wasSilent)
        {
            networker.OnSilentDisconnect();
            return;
        }
        networker.OnDisconnected();
        Matchmaker.OnDisconnected();
    }

    void LogDisconnect(string cause)
    {
        ConnectionLog.AddStreamLine("Disconnected", cause);
        BAASManager.Instance.LogInfo(new LogRoomServiceDisconnect(cause, new() { ["ping"] = pinger.GetAveragePing(), ["hasBadPing"] = HasBadPing }));
    }

    void Hear(int code, object? sent)
    {
        if (!RoomContents.TryRead(code, sent, out var message, out var content))
            return;
        if (message == MatchMessage.PlayerData && OpponentPlayer is { } opponent)
            RoomMatchmakingSearch.LastOpponentId = opponent.Id;
        networker.Hear(message, content);
        if (message == MatchMessage.FleetSetup && seat?.View is { } view)
            roomData = new SavedRoomData(view.Room, Host.Current.Clock.Now, GameSetup.Instance.GameType);
    }

    /// <summary>Only what the player has published himself decides how he is shown and may talk.</summary>
    void TakeProperties(RoomPlayer player)
    {
        if (!player.Properties.TryGetValue(RankedGame, out var ranked) || !GameSetup.IsAvailable)
            return;
        var isOwn = player.Id == seat?.View?.Self.Id;
        var record = (isOwn ? GameSetup.Instance.MyPlayerData : GameSetup.Instance.OpponentPlayerData) as HumanPlayerData;
        if (record is null || record.IsLocalPlayer != isOwn)
            return; // he introduces himself with the same words soon
        record.IsRankedGame = ranked != 0;
        var chat = player.Properties.TryGetValue(DefaultChatType, out var type) && Enum.IsDefined((ChatType)type) ? (ChatType)type : ChatType.NoChat;
        record.ChatType = RemoteConfigManager.RankedChatDisabled && record.IsRankedGame && chat != ChatType.NoChat ? ChatType.PredefinedOnly : chat;
    }
}
