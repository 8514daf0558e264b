namespace Quarvel.Corvane.Interface;

/// <summary>Where somebody was tapped, which decides what the menu on him offers.</summary>
public enum UserMenuPlace
{
    PlayerList,
    LobbyChat,
    TournamentChat,
}
