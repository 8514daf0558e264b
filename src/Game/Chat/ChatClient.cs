namespace Quarvel.Corvane.Chat;

/// <summary>The connection to the chat.</summary>
public static class ChatClient
{
    /// <summary>Set when the moderation has closed the chat for this player.</summary>
    public static bool ChatIsDisabled { get => Honor.IsChatClosedByModeration; set => Honor.IsChatClosedByModeration = value; }
}
