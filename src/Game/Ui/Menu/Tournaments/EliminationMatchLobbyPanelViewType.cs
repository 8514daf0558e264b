namespace Quarvel.Corvane.Interface;

/// <summary>What the tournaments' lobby shows.</summary>
public enum EliminationMatchLobbyPanelViewType
{
    Undefined = 0,
    LobbyView = 1,
    CreateGameView = 2,
    GameLobbyView = 3,
    PublicMatchesView = 4,
}
