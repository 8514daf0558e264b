using System.Numerics;

namespace Quarvel.Corvane.Networking;

/// <summary>
/// The road to the other device of a match. A transport finds it, carries messages in their order, and says when it is gone; what it cannot
/// do it leaves alone. What arrives is read in <c>Networker.Receiving.cs</c>, the same for all of them.
/// </summary>
public abstract partial class Networker : Component
{
    public abstract NetworkerType NetworkerType { get; }

    /// <summary>Why the connection ends, as far as one knows.</summary>
    public NetworkDisconnectReason DisconnectionReason { get; set; }

    /// <summary>Raised with what the other player says in the chat, and with nothing that comes from anybody else.</summary>
    public event Action<Record>? ChatReceived;

    /// <summary>Raised when the two have found each other, and with true when one of them is back.</summary>
    public event Action<bool>? OpponentArrived;

    /// <summary>Raised when there is no way to the other player.</summary>
    public event Action? ConnectingFailed;

    /// <summary>The player's name for himself on this road.</summary>
    public virtual string? LocalId => Profile.UniqueId;

    /// <summary>Who is expected, where it is not just anybody.</summary>
    public string? OpponentId { get; set; }
    public virtual bool OpponentIsConnected => false;

    /// <summary>Whether the other device has all that this one has said, as far as the transport knows.</summary>
    public virtual bool IsHeard => true;

    /// <summary>Whether the other device may still tell, after the line has broken, that it has all.</summary>
    public virtual bool MayBeHeard => false;

    /// <summary>Whether this device opened the game. Its player chooses the rules.</summary>
    public virtual bool IsHost => false;

    /// <summary>The line is lost, and with it the last shots of the match.</summary>
    public virtual void TellOfOpenEnd() { }

    public virtual void SetSilentDisconnect(bool isSilent) { }
    public virtual void Disconnect(Action? callback) => callback?.Invoke();
    public virtual void StartServer() { }
    public virtual void StartClient() { }
    public virtual void StartMatchmaking() { }
    public virtual void SearchGames() { }
    public virtual void ConnectToServer(DiscoveredServer server) { }
    public virtual void CreateCustomGame(string roomName, GameType gameType, Action? onCreated) { }
    public virtual void ConnectToCustomGame(string roomName, GameType gameType) { }

    /// <summary>Goes back into the match that was interrupted.</summary>
    public virtual void Reconnect(SavedRoomData roomData) { }
    public virtual void LoadScene(string sceneName) { }
    public virtual void ContinueGameRulePanel() { }
    public virtual void SetRankedGame(bool set) { }
    public virtual void OnMyTurnFinished(int turn, GameState state) { }
    public virtual void OnGameFinished(int turn) { }

    /// <summary>Asks again and again for what has not come. Nothing gets lost in one network, so only an online transport does.</summary>
    public virtual void StartResendRequests(MatchMessage request) { }
    public virtual void StopResendRequests() { }

    /// <summary>Ends the connection and the transport with it.</summary>
    public virtual void Kill(Action? onKilledCallback)
    {
        if (!IsDestroyed)
            Owner.Destroy();
        onKilledCallback?.Invoke();
    }

    /// <summary>For a rematch over the same connection.</summary>
    public virtual void Reset() => (DisconnectionReason, rematchWish) = (NetworkDisconnectReason.None, null);

    public void RPC_SendPlayerData(HumanPlayerData playerData) => Send(MatchMessage.PlayerData, playerData.ToDictionary());
    public void RPC_SendGameSetupData(GameSetup setup) => Send(MatchMessage.GameSetupData, setup.ToDictionary());
    public void RPC_SendUpdateGameRules(GameRules gameRules) => Send(MatchMessage.UpdateGameRules, gameRules.ToDictionary());
    public void RPC_SendRules(Record data) => Send(MatchMessage.Rules, data);
    public void RPC_SendFleetSetup(FleetSetup fleetSetup) => Send(MatchMessage.FleetSetup, fleetSetup.DictionaryData);
    public void RPC_SendLootToOpponent(List<Loot> loot) => Send(MatchMessage.Loot, loot.ConvertAll<object?>(static item => item.ToDictionary()));
    public void RPC_SendRematchRequest(HumanPlayerData playerData) => Send(MatchMessage.RematchRequest, playerData.ToDictionary());

    public void RPC_SendChatMessage(Record message) => Send(MatchMessage.ChatMessage, message);

    public void RPC_SendGameSnapshot(GameSnapshot snapshot) => Send(MatchMessage.GameSnapshot, snapshot.ToDictionary());
    public void RPC_SendGameSnapshotProceeded() => Send(MatchMessage.GameSnapshotProceeded, null);
    public void RPC_SendReconnectRejection(string name) => Send(MatchMessage.ReconnectRejection, new Record { ["name"] = name });
    public void RPC_SendSurrender() => Send(MatchMessage.Surrender, null);
    public void RPC_SendReceiptConfirmation(string confirmed) => Send(MatchMessage.ReceiptConfirmation, confirmed);

    public void RPC_SendShot(Vector2 gridPosition, int index)
    {
        var shot = Place(gridPosition);
        shot["i"] = (long)index;
        Send(MatchMessage.Shot, shot);
    }

    public void RPC_SendShots(List<Vector2> gridPositions) => Send(MatchMessage.Shots, gridPositions.ConvertAll<object?>(Place));

    /// <summary>The callback runs as soon as the message is on its way.</summary>
    public virtual void RPC_SendDisconnectReason(NetworkDisconnectReason reason, Action? callback)
    {
        Send(MatchMessage.DisconnectReason, (long)reason);
        callback?.Invoke();
    }

    /// <summary>Puts a message on its way; its content is made of records, lists, texts and numbers.</summary>
    protected abstract void Send(MatchMessage message, object? content);

    protected void TellFailure() => ConnectingFailed?.Invoke();
    protected void TellArrival(bool isBack) => OpponentArrived?.Invoke(isBack);

    /// <summary>How the transport names column and row.</summary>
    protected virtual (string Column, string Row) PlaceKeys => ("x", "y");

    Record Place(Vector2 position) => new() { [PlaceKeys.Column] = position.X, [PlaceKeys.Row] = position.Y };

    /// <summary>No match comes of it, so the player has his own rules back.</summary>
    public static void CallOff()
    {
        CorvaneNetworkManager.Kill();
        GameSetup.Kill();
    }

    /// <summary>Refuses an opponent whose game is too old. True when it did.</summary>
    public static bool ShowInvalidVersionWindowAndDisconnect(int version, int lowestValidVersion, string compareVersion, Action? onClosed = null)
    {
        if (version >= lowestValidVersion)
            return false;
        WindowManager.KillAllWindows();
        TextWindow.ShowWindow(
            Texts.Of("System/Incompatible Versions"), Texts.Of("System/opponent's version is too low. should be {version}", ("version", compareVersion)),
            priority: WindowPriority.Alert, closeCallback: onClosed);
        CorvaneNetworkManager.Disconnect(null);
        return true;
    }
}
