namespace Quarvel.Corvane.Chat;

/// <summary>What a player is doing, as others see it. Stored and sent as its number.</summary>
public enum UserOnlineStatus
{
    Unavailable = -1,
    Offline = 0,
    Invisible = 1,
    Online = 2,
    Away = 3,
    DND = 4,
    LFG = 5,
    Playing = 6,
    PlayingSinglePlayer = 10,
    EliminationMatchReadyToPlay = 20,
    EliminationMatchPlaying = 21,
    EliminationMatchInLobby = 22,
    WatchingAds = 30,
}
