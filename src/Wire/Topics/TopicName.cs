namespace Brinewake.Wire;

/// <summary>How the things are called that a line can go on hearing, besides channels.</summary>
public static class TopicName
{
    public const string Inbox = "inbox";
    public const string Presence = "presence";

    /// <summary>What others say to this player alone. Only he hears it, and his line begins with it by itself.</summary>
    public static string OfInbox(string player) => $"{Inbox}:{player}";

    /// <summary>Whether a player is there, and what he does.</summary>
    public static string OfPresence(string player) => $"{Presence}:{player}";
}
