namespace Quarvel.Corvane.Interface;

/// <summary>Which part of the lobby has the room: the talk, the players, or both. The numbers are stored.</summary>
public enum PWFLobbyPanelViewType
{
    Undefined = 0,
    ChatView = 1,
    SplitView = 2,
    FriendsList = 3,
}
