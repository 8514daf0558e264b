namespace Quarvel.Corvane.Networking;

/// <summary>What two devices say to each other. Each transport has its own codes for them.</summary>
public enum MatchMessage
{
    PlayerData,
    GameSetupData,
    UpdateGameRules,
    Rules,
    FleetSetup,
    Loot,
    Shot,
    Shots,
    DisconnectReason,
    RematchRequest,
    ChatMessage,
    GameSnapshot,
    GameSnapshotProceeded,
    ReconnectRejection,
    Surrender,
    ReceiptConfirmation,
    RequestResendFleetSetup,
    RequestResendLoot,
}
