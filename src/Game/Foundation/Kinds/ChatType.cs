namespace Quarvel.Corvane.Chat;

/// <summary>How a player wants to chat. Stored and sent as its number.</summary>
public enum ChatType
{
    FreeChat = 0,
    PredefinedOnly = 1,
    NoChat = 2,
}
