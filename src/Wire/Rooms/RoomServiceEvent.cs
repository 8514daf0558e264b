namespace Brinewake.Wire;

/// <summary>What two games say to each other in a room, by the codes of <see cref="RoomMessage"/>. The room hands on others, too.</summary>
public enum RoomServiceEvent : byte
{
    SendPlayerData = 0,
    SendFleetSetup = 1,
    SendLoot = 2,
    SendShot = 3,
    SendGameSnapshot = 4,
    SendGameSnapshotProceeded = 5,
    SendRules = 6,
    SendDisconnectReason = 7,
    SendRematchRequest = 8,
    SendGameSetupData = 9,
    SendReconnectRejection = 10,
    SendUpdateGameRules = 11,
    SendShots = 12,
    SendChatMessage = 13,
    SendSurrender = 14,
    SendReceiptConfirmation = 15,
    RequestResendFleetSetup = 16,
    RequestResendLoot = 17,

    /// <summary>The room has kept to itself what was said.</summary>
    Nothing = 255,
}
