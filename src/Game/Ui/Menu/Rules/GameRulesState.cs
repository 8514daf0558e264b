namespace Quarvel.Corvane.Interface;

/// <summary>For whom the rules are chosen.</summary>
public enum GameRulesState
{
    None = 0,
    SinglePlayer = 1,
    MultiplayerHost = 2,
    MultiplayerClient = 3,
    Hotseated = 4,
}
