namespace Quarvel.Corvane;

/// <summary>What the moderation has decided about this player's words.</summary>
public static class ChatModeration
{
    /// <summary>He can say nothing.</summary>
    public static bool IsChatClosed { get; set; }

    /// <summary>He talks to himself: he sees his words, and nobody else does.</summary>
    public static bool IsChatFake { get; set; }
}
