namespace Quarvel.Corvane;

/// <summary>What follows from a player's standing.</summary>
public static class Honor
{
    public static bool IsChatDisabled => false;

    /// <summary>Set when the moderation has closed the chat for this player.</summary>
    public static bool IsChatClosedByModeration { get; set; }
}
