namespace Quarvel.Corvane.Networking;

/// <summary>What a message over the radio is. Sent as its number.</summary>
public enum BluetoothMessageType
{
    Undefined = 0,
    SendPlayerData = 1,
    SendFleetSetup = 2,
    SendLoot = 3,
    SendShot = 4,
    SendGameSnapshot = 5,
    SendGameSnapshotProceeded = 6,
    SendRules = 7,
    SendDisconnectReason = 8,
    SendRematchRequest = 9,
    SendGameSetupData = 10,
    SendReconnectRejection = 11,
    SendUpdateGameRules = 12,
    SendChatMessage = 13,
    SendShots = 14,
}
