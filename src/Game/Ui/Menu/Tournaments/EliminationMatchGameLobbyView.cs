namespace Quarvel.Corvane.Interface;

/// <summary>The running tournament: its bracket, and what its players say.</summary>
// Waits for tournaments
public sealed class EliminationMatchGameLobbyView : Component
{
    /// <summary>Whether the tournament on this device is as new as the server's. It outlives the view.</summary>
    public static bool MatchDataUpdated { get; set; }

    public void Init(Action onComplete) => onComplete();
    public void InitChat(ChannelHistory? channel, string? channelId) { }
    public void DrawContent() { }
    public void OnButtonToggleChatView() { }
}
