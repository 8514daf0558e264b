namespace Quarvel.Corvane.Interface;

/// <summary>The tournaments' lobby: talk, a tournament of one's own, the running one with its bracket, and those that anybody may join.</summary>
// Waits for tournaments
public sealed class EliminationMatchLobbyPanel : Page, IUserContextMenuHandleable
{
    /// <summary>Outlives the panel, which is made anew when its window turns.</summary>
    public static EliminationMatchLobbyPanelViewType CurrentPanelViewType { get; set; } = EliminationMatchLobbyPanelViewType.LobbyView;

    public override string? TrackingId => "EliminationMatchLobby";

    /// <summary>For the next account.</summary>
    public static void Forget() => CurrentPanelViewType = EliminationMatchLobbyPanelViewType.LobbyView;

    public void SetView(EliminationMatchLobbyPanelViewType viewType) => CurrentPanelViewType = viewType;
    public void UpdateButtonsAndTabs() { }
    public void ShowCoverView(bool show) { }

    /// <summary>Asks whether the player means it, and sends the other one away.</summary>
    public void ProcessKickPlayer(HumanPlayerData player) { }

    public void OnTabLobby() { }
    public void OnTabCreateGame() { }
    public void OnTabGameLobby() { }
    public void OnTabPublicMatches() { }
    public void OnButtonCreateGame() { }
    public void OnButtonKickPlayer() { }
    public void OnButtonLeaveGame() { }
    public void OnButtonAbandonMatch() { }
    public void OnButtonLeaderboards() { }

    public void SetUserMenuContextOnTranslateCallback(Action callback) { }
    public void OnButtonOpenUserMenuFromChatChannelView(HumanPlayerData player, SceneObject source, bool isTranslated, ChatMessage message) { }
}
