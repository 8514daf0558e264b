namespace Quarvel.Corvane.Networking;

/// <summary>
/// The connection to the other device, for the match and its screens. At most one transport exists at a time, from the choice of a mode until
/// the match is left; it outlives the scenes.
/// </summary>
public static partial class CorvaneNetworkManager
{
    static Networker? networker;
    static int indexShot;

    /// <summary>Raised with each new transport, for what goes along with it.</summary>
    public static event Action<Networker>? TransportChosen;

    public static Networker? Networker => networker.Alive();
    public static bool IsAvailable => Networker is not null;
    public static bool IsHost => Networker is { IsHost: true };
    public static bool OpponentIsConnected => Networker is { OpponentIsConnected: true };

    /// <summary>Chooses the transport. The one that is there already keeps its connection.</summary>
    public static void SetNetworker(NetworkerType type)
    {
        if (Networker?.NetworkerType == type)
            return;
        Kill();
        SetNetworker(NetworkerTypes.Create(type));
    }

    /// <summary>For tests and tools, which bring a transport of their own.</summary>
    public static void SetNetworker(Networker transport)
    {
        Kill();
        var place = new SceneObject("CVNetworkManager");
        place.KeepAcrossScenes();
        networker = place.Add(transport);
        TransportChosen?.Invoke(transport);
    }

    /// <summary>Names the one player who may enter the room that is made next.</summary>
    public static void SetOpponentId(string id)
    {
        if (Networker is { } transport)
            transport.OpponentId = id;
        else
            Host.Current.Log.Error("There's no networker!");
    }

    /// <summary>Ends the connection. The callback runs once it has ended, also when there was none.</summary>
    public static void Kill(Action? callback = null)
    {
        var transport = Networker;
        (networker, indexShot) = (null, 0);
        if (transport is null)
            callback?.Invoke();
        else
            transport.Kill(callback);
    }

    /// <summary>For a rematch: shots are counted from 0 again.</summary>
    public static void Reset()
    {
        indexShot = 0;
        Networker?.Reset();
    }

    /// <summary>Lets go of the other device; who waits for that hears of it in any case.</summary>
    public static void Disconnect(Action? callback)
    {
        if (Networker is { } transport)
            transport.Disconnect(callback);
        else
            callback?.Invoke();
    }

    public static void CreateGame() => Networker?.StartServer();
    public static void StartMatchmaking() => Networker?.StartMatchmaking();
    public static void SearchGames() => Networker?.SearchGames();
    public static void ConnectToGame() => Networker?.StartClient();
    public static void ConnectToGame(DiscoveredServer server) => Networker?.ConnectToServer(server);

    /// <summary>The host has settled the rules; both devices move on.</summary>
    public static void ContinueGameRulePanel() => Networker?.ContinueGameRulePanel();
    public static void SetSilentDisconnect(bool isSilent) => Networker?.SetSilentDisconnect(isSilent);
    public static void SetRankedGame(bool isRanked) => Networker?.SetRankedGame(isRanked);
    /// <summary>The match begins on this device.</summary>
    public static void LoadScene(string sceneName) => Networker?.LoadScene(sceneName);
    public static void OnMyTurnFinished(int turn, GameState state) => Networker?.OnMyTurnFinished(turn, state);
    public static void OnGameFinished(int turn) => Networker?.OnGameFinished(turn);

    public static void RPC_SendRulesChanged(Record rules) => Networker?.RPC_SendRules(rules);
    public static void RPC_SendUpdateGameRules(GameRules rules) => Networker?.RPC_SendUpdateGameRules(rules);
    public static void RPC_SendFleetSetup(FleetSetup fleetSetup) => Networker?.RPC_SendFleetSetup(fleetSetup);
    public static void RPC_SendLootToOpponent(List<Loot> loot) => Networker?.RPC_SendLootToOpponent(loot);
    public static void RPC_SendShots(List<Tile> tiles) => Networker?.RPC_SendShots(tiles.ConvertAll(static tile => tile.GridPosition));
    public static void RPC_SendRematchRequest(HumanPlayerData playerData) => Networker?.RPC_SendRematchRequest(playerData);
    public static void RPC_SendGameSetupData(GameSetup setup) => Networker?.RPC_SendGameSetupData(setup);

    /// <summary>A shot without a number gets the next one.</summary>
    public static void RPC_SendShot(Tile tile, int index = -1) => Networker?.RPC_SendShot(tile.GridPosition, index < 0 ? indexShot++ : index);

    /// <summary>The callback runs once the message is on its way, or at once where nobody could hear it.</summary>
    public static void RPC_SendDisconnectReason(NetworkDisconnectReason reason, Action? callback = null)
    {
        if (Networker is { } transport)
            transport.RPC_SendDisconnectReason(reason, callback);
        else
            callback?.Invoke();
    }
}
