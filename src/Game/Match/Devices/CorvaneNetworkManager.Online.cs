using System.Globalization;

namespace Quarvel.Corvane.Networking;

/// <summary>What only matches through the server need.</summary>
public static partial class CorvaneNetworkManager
{
    const string FriendRoom = "bw_pwf_";

    public static void Reconnect(SavedRoomData roomData) => Networker?.Reconnect(roomData);

    /// <summary>Makes a room for a friend.</summary>
    public static void CreateCustomGame(string roomName, GameType gameType, Action? onCreated, Action? onError = null)
    {
        if (Networker is { } transport)
        {
            transport.CreateCustomGame(roomName, gameType, onCreated);
            return;
        }
        Refuse("Create Custom Game: Error 31");
        onError?.Invoke();
    }

    public static void ConnectToCustomGame(string roomName, GameType gameType)
    {
        if (Networker is { } transport)
            transport.ConnectToCustomGame(roomName, gameType);
        else
            Refuse("Connect to Custom Game: Error 31");
    }

    /// <summary>The room in which this player expects a friend: it names both, and never comes twice.</summary>
    public static string GetPlayWithFriendsRoomName(string friendId) => string.Create(
        CultureInfo.InvariantCulture, $"{FriendRoom}{Profile.UniqueId}_vs_{friendId}_{Host.Current.Clock.Now.LocalDateTime.Ticks}");

    /// <summary>Whether friends meet in a room of this name. The games of tournaments are played in such rooms, too.</summary>
    public static bool IsFriendRoom(string roomName) => roomName.StartsWith(FriendRoom, StringComparison.Ordinal);

    /// <summary>Who has made such a room; none when it is another one.</summary>
    public static string? GetPlayWithFriendsHostId(string roomName) => IsFriendRoom(roomName) ? roomName.Split('_')[2] : null;

    public static void RPC_SendGameSnapshot(GameSnapshot snapshot) => Networker?.RPC_SendGameSnapshot(snapshot);
    public static void RPC_SendGameSnapshotProceeded() => Networker?.RPC_SendGameSnapshotProceeded();
    public static void RPC_SendSurrender() => Networker?.RPC_SendSurrender();
    public static void RPC_SendReceiptConfirmation(string confirmed) => Networker?.RPC_SendReceiptConfirmation(confirmed);

    public static void StartResendFleetSetupRequests() => Networker?.StartResendRequests(MatchMessage.RequestResendFleetSetup);
    public static void StartResendLootRequests() => Networker?.StartResendRequests(MatchMessage.RequestResendLoot);
    public static void StopResendRequests() => Networker?.StopResendRequests();

    static void Refuse(string error)
    {
        Host.Current.Log.Error("Networker is null!");
        ProgressIndicatorWindow.Close(true);
        ErrorWindow.ShowWindow(error);
    }
}
